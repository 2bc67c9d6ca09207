using Pellomar.Game.Util;

namespace Pellomar.Game.Fight;

/// <summary>The copies of one kind of shot that are at hand. It never refuses; those it has made go with the match's scene.</summary>
public sealed class Poule
{
    private readonly string url;

    /// <param name="template">Builds one more.</param>
    public Poule(string name, Func<SceneObject> template)
    {
        url = $"Tirs/{name}";
        ResourceReference.Register(url, template);
    }

    private ResourceReference Oeufs => RessourcesLoader.GetResourceReference(url);

    /// <summary>One that is free. A shot finds its way back by itself.</summary>
    public T Get<T>() where T : Component
    {
        var instance = Oeufs.GetInstance()?.Get<T>() ?? throw new InvalidOperationException($"The template '{url}' holds no {typeof(T).Name}.");
        if (instance is Abs_Projectile shot) shot.maPoule = this;
        return instance;
    }

    public void Add(SceneObject thing) => Oeufs.ReturnInstanceToPool(thing);
}
