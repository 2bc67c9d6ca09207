namespace Pellomar.Game.Util;

/// <summary>Components without a scene of their own: they live on one object that outlasts every scene.</summary>
public static class Services
{
    private const string nom = "[Tessbrook-Utils]";

    /// <summary>Found, or created at its first use.</summary>
    public static T Get<T>() where T : Component, new()
    {
        var hote = Stage.Current.Root.Find(nom) ?? Stage.Current.Add(new SceneObject(nom) { KeepAcrossScenes = true });
        return hote.Get<T>() ?? hote.With(new T());
    }
}
