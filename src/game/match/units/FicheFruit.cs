using Pellomar.Game.Match.Fight;

namespace Pellomar.Game.Match.Units;

/// <summary>One kind of fighter: its measures, and what makes it act.</summary>
/// <param name="Nom">What its objects are called.</param>
public sealed record FicheFruit(FruitCard Card, string Nom, Func<Abs_IA> Creature)
{
    private IReadOnlyDictionary<string, Clip>? clips;

    /// <summary>The card it comes from; its pictures carry the same number.</summary>
    public int Num => Card.Num;

    /// <summary>Its size on the field, before the match's own factor; its drawing is about two units wide and high.</summary>
    public float Taille { get; init; } = 0.56f;

    /// <summary>
    /// The box in which it touches and is touched, in the units of its drawing. It stands on the ground and leans forward. Without one
    /// nothing touches it, and it has no gestures.
    /// </summary>
    public Vector2? Corps { get; init; } = new(2.1f, 2.1f);

    /// <summary>How far down and up its arms or eyes reach, when that is more than its own height, and how wide.</summary>
    public (float Bas, float Haut, float Large)? Atteint { get; init; }

    /// <summary>For those who strike from afar.</summary>
    public Func<Targetting_Distance>? Yeux { get; init; }

    /// <summary>Seconds of a strike. Its moment is halfway; the whole must fit into half the time between two strikes.</summary>
    public float Frappe { get; init; } = 0.42f;

    /// <summary>Gestures that only it has; one of them may take the place of the common strike.</summary>
    public IReadOnlyList<Clip> Propres { get; init; } = [];

    /// <summary>Shared by all of its kind. Motions of the parts can be added to them before the first one is seen.</summary>
    public IReadOnlyDictionary<string, Clip> Clips => clips ??= CreerClips(Frappe, Propres);

    public SceneObject Creer()
    {
        var creature = Creature();
        creature.SizeFruitOriginal = Taille;
        var objet = new SceneObject(Nom) { creature };
        if (Corps is { } corps)
        {
            objet.Add(new Collider(corps.X, corps.Y) { Offset = new(0.15f, corps.Y / 2) });
            objet.Add(new Animator(Clips));
        }

        var portee = Atteint is var (bas, haut, large) ? new Collider(large, haut - bas) { Offset = new(0.15f, (haut + bas) / 2) } : null;
        if (Yeux is not null) objet.Add(new SceneObject("yeux") { portee ?? new Collider(), Yeux() });
        else if (portee is not null) objet.Add(new SceneObject("bras") { portee, new Bras((Fruit_Melee)creature, portee) });
        Vues.Costumier?.Fruit(objet, this);
        return objet;
    }

    internal static Dictionary<string, Clip> CreerClips(float frappe, params IEnumerable<Clip> propres)
    {
        var gestes = new Dictionary<string, Clip>
        {
            [Gestes.Repos] = new(Gestes.Repos, 1.2f) { Then = Gestes.Repos },
            [Gestes.Marche] = new(Gestes.Marche, 0.6f) { Then = Gestes.Marche },
            [Gestes.Frappe] = new(Gestes.Frappe, frappe) { Then = Gestes.Repos },
        };
        gestes[Gestes.Frappe].Add(0.5f, static it => it.Get<Abs_IA>()?.HitEnnemy());
        foreach (var geste in propres) gestes[geste.Name] = geste;
        return gestes;
    }
}
