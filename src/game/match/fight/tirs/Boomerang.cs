using Pellomar.Game.Match.Units;

namespace Pellomar.Game.Match.Fight;

/// <summary>Flies six points around the one who threw it, and hits each enemy once.</summary>
public sealed class Boomerang : Passage
{
    private readonly Vector2[] points = new Vector2[6];
    private AI_BananeSlip? lanceur;
    private int IDPos;
    private float depuis;

    public void Lancer(AI_BananeSlip qui, float devant, float derriere)
    {
        lanceur = qui;
        side = qui._isLeft;
        Floor = qui.FloorFruit;
        Puissance = qui.Puissance;
        IDPos = 0;
        depuis = 0;
        Oublier();
        points[0] = new(Sens * devant, 0.68f);
        points[1] = new(Sens * devant, 3.05f);
        points[2] = new(0.519f, 3.5f);
        points[3] = new(-Sens * derriere, 3.05f);
        points[4] = new(-Sens * derriere, 0.68f);
        points[5] = new(0, 1.5f);
        Owner.WorldPosition = qui.Owner.WorldPosition + new Vector2(0, 1);
        Owner.Active = true;
    }

    public void Ranger()
    {
        lanceur = null;
        Owner.Active = false;
    }

    protected override void OnUpdate()
    {
        if (lanceur is null) return;

        var but = lanceur.Owner.WorldPosition + points[IDPos];
        var reste = but - Owner.WorldPosition;
        Owner.WorldPosition += Vector2.Normalize(reste) * Math.Min(Speed * Time.Delta, reste.Length());
        Rencontrer(Owner.WorldPosition, new(0.7f, 1.2f));

        depuis += Time.Delta;
        // Whoever threw it may walk away from it: it never turns around one point for ever.
        if (reste.Length() > 0.3f && depuis < 1.5f) return;

        depuis = 0;
        if (++IDPos < points.Length) return;

        lanceur.Attraper();
        Ranger();
    }

    protected override bool Rencontre(Abs_IA ia)
    {
        ia.Vue?.PopMomoOnMe(KindOfMomoma.Outch);
        ia.Hit(Puissance, IDFrom: 66);
        return true;
    }
}
