/*
 * Lends out scene objects by template name and takes them back for later use. GetInstance prefers
 * a waiting object and builds one only when none is left alive; ReturnInstanceToPool switches it
 * off and queues it. Templates are shared by all references, while each reference has a queue of
 * its own.
 */
namespace Pellomar.Game.Util;

/// <summary>A template with copies at hand: taken, used, given back.</summary>
public sealed class ResourceReference(string url = "")
{
    private const int MaxInPool = 100;
    private static readonly Dictionary<string, Func<SceneObject>> gabarits = [];
    private readonly Queue<SceneObject> pool = [];
    private bool destroyed;

    public string RessourceURL { get; } = url;

    /// <summary>A template of that name exists.</summary>
    public bool Loaded => gabarits.ContainsKey(RessourceURL);

    /// <summary>Names the function that builds an object.</summary>
    public static void Enregistrer(string url, Func<SceneObject> gabarit) => gabarits[url] = gabarit;

    public SceneObject? GetInstance(SceneObject? parent = null)
    {
        while (pool.TryDequeue(out var instance))
        {
            // Waiting objects remain in the scene tree and may be destroyed with it, so dead ones
            // are dropped here.
            if (!instance.IsAlive()) continue;

            if (parent is not null) instance.SetParent(parent);
            instance.Active = true;
            return instance;
        }

        var neuf = gabarits.GetValueOrDefault(RessourceURL)?.Invoke();
        if (neuf is not null) (parent ?? Stage.Current.Root).Add(neuf);
        return neuf;
    }

    public void ReturnInstanceToPool(SceneObject? instance, bool nullifyParent = false)
    {
        if (!instance.IsAlive()) return;

        if (destroyed || pool.Count > MaxInPool)
        {
            instance.Destroy();
            return;
        }

        // Given back twice, an object must not be queued twice, or two callers would get the same
        // one.
        if (!pool.Contains(instance)) pool.Enqueue(instance);
        instance.Active = false;
        if (nullifyParent) instance.SetParent(Stage.Current.Root);
    }

    /// <summary>Makes copies in advance, so that a match need not.</summary>
    public void Prewarm(int count)
    {
        // Only the shortfall is built: asked for 5 with 2 waiting, it makes 3, and none without a
        // template.
        for (var manque = count - pool.Count; manque > 0 && Loaded; manque--)
        {
            var copie = gabarits[RessourceURL]();
            copie.Active = false;
            Stage.Current.Add(copie);
            pool.Enqueue(copie);
        }
    }

    public void DestroyAll()
    {
        // From now on, objects still lent out are destroyed when they come back.
        destroyed = true;
        foreach (var instance in pool)
            if (instance.IsAlive()) instance.Destroy();
        pool.Clear();
    }
}
