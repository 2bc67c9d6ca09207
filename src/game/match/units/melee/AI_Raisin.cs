namespace Pellomar.Game.Match.Units;

/// <summary>Steps back after each blow and runs in again.</summary>
public sealed class AI_Raisin : Fruit_Melee
{
    protected override void Initafter()
    {
        // Those who come together stop one behind the other.
        var rang = IdGrp * (IdGrp < 3 ? 2 : 1) % 6;
        var boite = Get<Collider>()!;
        boite.Offset = boite.Offset with { X = InGroupe ? rang * 0.12f - 0.3f : 0.15f };
    }

    protected override void HitCac()
    {
        base.HitCac();
        Run(Reculer(syncid % 5 / 10f + 0.85f));
    }
}
