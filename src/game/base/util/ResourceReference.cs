/*
 * Hands out scene objects built by functions registered under a name, and keeps returned ones
 * inactive in a queue for reuse. GetInstance takes from that queue first and builds only when it
 * has no living copy. The builders are shared by all references, while each reference has a queue
 * of its own.
 */
namespace Pellomar.Game.Util;

/// <summary>A template with a pool of copies: taken, used, given back.</summary>
public sealed class ResourceReference(string url = "")
{
    /// <summary>
    /// Checked only when a copy comes back; Prewarm does not look at it.
    /// </summary>
    private const int MaxInPool = 100;
    private static readonly Dictionary<string, Func<SceneObject>> templates = [];
    private readonly Queue<SceneObject> pool = [];
    private bool destroyed;

    public string RessourceURL { get; } = url;

    /// <summary>A template of that name exists.</summary>
    public bool Loaded => templates.ContainsKey(RessourceURL);

    /// <summary>Names the function that builds an object.</summary>
    public static void Register(string url, Func<SceneObject> template) => templates[url] = template;

    public SceneObject? GetInstance(SceneObject? parent = null)
    {
        while (pool.TryDequeue(out var instance))
        {
            // A copy may have been destroyed while it waited: it is dropped and the next one
            // tried.
            if (!instance.IsAlive()) continue;

            // Without a parent given, a reused copy stays where it was, while a new one goes to
            // the root.
            if (parent is not null) instance.SetParent(parent);
            instance.Active = true;
            return instance;
        }

        var created = templates.GetValueOrDefault(RessourceURL)?.Invoke();
        if (created is not null) (parent ?? Stage.Current.Root).Add(created);
        return created;
    }

    public void ReturnInstanceToPool(SceneObject? instance, bool nullifyParent = false)
    {
        if (!instance.IsAlive()) return;

        // After DestroyAll nothing is pooled again: copies that were in use then are destroyed as
        // they come back.
        if (destroyed || pool.Count > MaxInPool)
        {
            instance.Destroy();
            return;
        }

        // A copy given back twice must not be queued twice, or two callers would share it.
        if (!pool.Contains(instance)) pool.Enqueue(instance);
        instance.Active = false;
        if (nullifyParent) instance.SetParent(Stage.Current.Root);
    }

    /// <summary>Makes copies in advance, so that a match need not.</summary>
    public void Prewarm(int count)
    {
        // Copies already waiting count: with 10 wanted and 4 pooled, 6 are built.
        for (var missing = count - pool.Count; missing > 0 && Loaded; missing--)
        {
            var copy = templates[RessourceURL]();
            copy.Active = false;
            Stage.Current.Add(copy);
            pool.Enqueue(copy);
        }
    }

    public void DestroyAll()
    {
        destroyed = true;
        foreach (var instance in pool)
            if (instance.IsAlive()) instance.Destroy();
        pool.Clear();
    }
}
