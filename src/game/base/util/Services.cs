namespace Pellomar.Game.Util;

/// <summary>Components without a scene of their own: they live on one object that outlasts every scene.</summary>
public static class Services
{
    private const string name = "[Tessbrook-Utils]";

    /// <summary>Found, or created at its first use.</summary>
    public static T Get<T>() where T : Component, new()
    {
        var host = Stage.Current.Root.Find(name) ?? Stage.Current.Add(new SceneObject(name) { KeepAcrossScenes = true });
        return host.Get<T>() ?? host.Attach(new T());
    }
}
