/*
 * Flies a loop around its thrower and strikes enemies on the way. Lancer resets the flight and
 * lays out six points relative to the thrower; OnUpdate steers to the current one and looks for
 * enemies, while CheckSteps moves on to the next. After the last point Ranger deactivates the
 * object and the thrower is told to catch it, so the same boomerang can be thrown again.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Match.Units;

namespace Pellomar.Game.Match.Fight;

/// <summary>Flies six points around the one who threw it, and hits each enemy once.</summary>
public sealed class Boomerang : Passage
{
    private const float bottomBoom = 0.68f, topBoom = 3.05f;

    /// <summary>How much of its corners it cuts.</summary>
    private const float assezPres = 0.95f;

    /// <summary>Whoever threw it may be pushed away from it: it never chases one point longer than that.</summary>
    private const float patience = 1.5f;

    private static readonly Vector2 PosLocalBoomerang = new(0.519f, 1.597f);
    private static readonly Vector2 demiTaille = new(0.95f, 0.9f);

    private readonly Vector2[] points = new Vector2[6];
    private AI_BananeSlip? lanceur;
    private int IDPos;
    private float LastStep;

    public void Lancer(AI_BananeSlip qui, float devant, float derriere)
    {
        lanceur = qui;
        side = qui._isLeft;
        Floor = qui.FloorFruit;
        Puissance = qui.Puissance;
        IDPos = 0;
        LastStep = Time.Now;
        Oublier();
        points[0] = new(Sens * devant, bottomBoom);
        points[1] = new(Sens * devant, topBoom);
        points[2] = new(0.519f, 3.5f);
        points[3] = new(-Sens * derriere, topBoom);
        points[4] = new(-Sens * derriere, bottomBoom);
        points[5] = new(0, 1.5f);
        Owner.WorldPosition = qui.Owner.ToWorld(PosLocalBoomerang);
        Owner.Active = true;
    }

    public void Ranger()
    {
        lanceur = null;
        Owner.Active = false;
    }

    protected override void OnUpdate()
    {
        // If the thrower is no longer initialized, the flight ends without a catch.
        if (lanceur is { Initialized: false }) Ranger();
        if (lanceur is not null) CheckSteps(lanceur);
        // Checked again because CheckSteps may just have ended the flight and cleared the thrower.
        if (lanceur is null) return;

        var reste = Reste(lanceur);
        // Normalizing a zero vector would give NaN and spoil the position for good.
        if (reste != Vector2.Zero) Owner.WorldPosition += Vector2.Normalize(reste) * (Speed * Time.Delta);
        Rencontrer(Owner.WorldPosition, demiTaille);
    }

    /// <summary>
    /// Measured afresh from the thrower's present position, so the whole loop moves along with
    /// them.
    /// </summary>
    private Vector2 Reste(Abs_IA qui) => qui.Owner.WorldPosition + points[IDPos] - Owner.WorldPosition;

    private void CheckSteps(AI_BananeSlip qui)
    {
        if (Reste(qui).Length() > assezPres && Time.Now - LastStep <= patience) return;

        // The clock restarts at each point, so six points at 1.5 seconds limit a flight to about 9
        // seconds.
        LastStep = Time.Now;
        // The boomerang whirrs as it turns behind the thrower.
        if (++IDPos is 4 or 5) SoundManager.CallSound(_IDSon.Boomerang);
        if (IDPos < points.Length) return;

        // Put away before the catch, so that a new throw begun inside Attraper would not be
        // cancelled.
        Ranger();
        qui.Attraper();
    }

    protected override bool AttaqueCible(Abs_IA ia)
    {
        ia.Vue?.PopMomoOnMe(KindOfMomoma.Outch);
        ia.Hit(Puissance, IDFrom: FruitNom.BananeSlip);
        return true;
    }
}
