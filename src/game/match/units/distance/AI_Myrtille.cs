using Pellomar.Game.Match.Fight;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Units;

/// <summary>Heals its own side, from behind the front line.</summary>
public sealed class AI_Myrtille : Fruit_Distance_Soin
{
    private const float boutDeLaVoie = 14.7f, miChemin = 6.7f;

    public AI_Myrtille() => CantBeHealed = true;

    /// <summary>The front line is ahead, but near.</summary>
    private bool cantWalk =>
        ControllerCombat.getPosPlusAvance(_isLeft, FloorFruit, justeAuSol: !isaerien) - DistanceParcourueX is >= 0 and < 3;

    protected override void Initafter()
    {
        MaxParcours = boutDeLaVoie;
        // Nobody stands in the way of the one that flies.
        Bloqueurs = isaerien ? null : new(TolBloq: 1.5f) { Compte = true };
    }

    // On foot it shoots without a target too: the shot heals the first hurt friend that it meets.
    public override void LanceProjectile(int id)
    {
        if (!isaerien || Cible is not null) Tirer(Tir!, id);
    }

    protected override void _refreshColliders()
    {
        // Where the enemy's towers stand it keeps to its own half.
        MaxParcours = _isLeft == ParamsPartie.IsHote == (FloorFruit == Floor.up) ? miChemin : boutDeLaVoie;
        var auBout = Actual_State == State.waiting ? DistanceParcourueX >= MaxParcours - 0.05f : DistanceParcourueX > MaxParcours;
        AttendreSi(CompterBloqueurs() > 0 || cantWalk || auBout || !(isaerien ? HasDroitDeBouger() : HasDroitDeBougerSol()));
        // At the end of its way, distance no longer keeps it from healing whom it sees.
        if (DistanceParcourueX >= MaxParcours - 0.25f) monFruit.attaque_distance = 700;
        base._refreshColliders();
    }
}
