/*
 * Lacher takes a cloud from the pool, overwrites what its last use left, and starts its rise,
 * growth and tilt. From then on OnUpdate moves it against its side's direction, looks for fighters
 * around it and counts down to its return to the pool, while AttaqueCible decides who is poisoned.
 */
namespace Pellomar.Game.Match.Fight;

/// <summary>A cloud that drifts back along the lane and poisons all of one height.</summary>
public sealed class Prout : Passage
{
    /// <summary>
    /// Seconds left before the cloud goes back; Lacher sets it to 11.
    /// </summary>
    private float reste;
    private float dureePoison;
    private int degatsPoison;
    private bool Sky;

    public static SceneObject Creer()
    {
        var nuage = new SceneObject("prout") { new Prout { Speed = 1.2f } };
        Vues.Costumier?.Engin(nuage, "Prout");
        return nuage;
    }

    public static void Lacher(Abs_IA ia, bool ciel, float duree, int degats)
    {
        var nuage = GestionnairePoolingProjectile.Pool_Proj_Prout.Get<Prout>();
        nuage.side = ia._isLeft;
        nuage.Floor = ia.FloorFruit;
        nuage.Sky = ciel;
        nuage.dureePoison = duree;
        nuage.degatsPoison = degats;
        nuage.reste = 11;
        nuage.Oublier();
        nuage.Placer(0, 0);
        // Starts 0.8 behind the fighter, whichever way its side faces.
        nuage.Owner.WorldPosition = ia.Owner.WorldPosition + new Vector2(-0.8f * nuage.Sens, 0.7f);
        nuage.Owner.MoveYTo(ciel ? 3.7f : 0.7f, 0.75f, Ease.OutQuad);
        // A reused cloud still has its old size; it must shrink to nothing before it can grow
        // again.
        nuage.Owner.Scale = default;
        nuage.Owner.ScaleTo(new Vector2(ia.Sens, 1), ia.isaerien ? 0.55f : 0.35f, Ease.OutQuad);
        // Sens mirrors the tilt for the other side: a walker's cloud meant for flyers starts at
        // -30 or 30 degrees, then levels out.
        nuage.Owner.Rotation = ia.Sens * Inclinaison(ia.isaerien, ciel);
        nuage.Owner.RotateTo(0, 0.55f, Ease.OutQuad).After(0.2f);
        nuage.Vue?.Fondre(1, 0.2f, depuis: 0);
    }

    /// <summary>The cloud leaves tilted towards the height that it is meant for, in degrees.</summary>
    private static float Inclinaison(bool duCiel, bool auCiel) => (duCiel, auCiel) switch
    {
        (false, false) => 30,
        (false, true) => -30,
        (true, false) => 60,
        (true, true) => 0,
    };

    protected override void OnUpdate()
    {
        Avancer(-Speed);
        Rencontrer(Owner.WorldPosition, new(0.5f, 0.7f));
        reste -= Time.Delta;
        if (reste <= 0) GestionnairePoolingProjectile.Pool_Proj_Prout.Add(Owner);
    }

    protected override bool AttaqueCible(Abs_IA ia)
    {
        // A cloud for flyers passes walkers by, and the reverse; towers are spared at either
        // height.
        if (ia.isaerien != Sky || ia.IsTower) return false;

        ia.CallEmpoisonnedByFart(dureePoison, degatsPoison);
        return true;
    }
}
