using Pellomar.Game.Util;

namespace Pellomar.Game.Fight;

/// <summary>A pool of one kind of shot. It makes a new one when none is free; all of them go with the match's scene.</summary>
public sealed class Poule
{
    private readonly string url;

    /// <param name="template">Builds one more.</param>
    public Poule(string name, Func<SceneObject> template)
    {
        url = $"Shots/{name}";
        ResourceReference.Register(url, template);
    }

    private ResourceReference Oeufs => RessourcesLoader.GetResourceReference(url);

    /// <summary>A free copy. A shot goes back to the pool by itself.</summary>
    public T Get<T>() where T : Component
    {
        var instance = Oeufs.GetInstance()?.Get<T>() ?? throw new InvalidOperationException($"The template '{url}' holds no {typeof(T).Name}.");
        if (instance is Abs_Projectile shot) shot.maPoule = this;
        return instance;
    }

    public void Add(SceneObject thing) => Oeufs.ReturnInstanceToPool(thing);
}
