using Pellomar.Game.Util;

namespace Pellomar.Game.Match.Fight;

/// <summary>The copies of one kind of shot that are at hand. It never refuses; those it has made go with the match's scene.</summary>
public sealed class Poule
{
    private readonly string url;

    /// <param name="gabarit">Builds one more.</param>
    public Poule(string nom, Func<SceneObject> gabarit)
    {
        url = $"Tirs/{nom}";
        ResourceReference.Enregistrer(url, gabarit);
    }

    private ResourceReference Oeufs => RessourcesLoader.GetResourceReference(url);

    /// <summary>One that is free. A shot finds its way back by itself.</summary>
    public T Get<T>() where T : Component
    {
        var oeuf = Oeufs.GetInstance()?.Get<T>() ?? throw new InvalidOperationException($"The template '{url}' holds no {typeof(T).Name}.");
        if (oeuf is Abs_Projectile tir) tir.maPoule = this;
        return oeuf;
    }

    public void Add(SceneObject objet) => Oeufs.ReturnInstanceToPool(objet);
}
