/*
 * Counts time on the game server and, when the interval has passed, announces a toad shot through
 * LoadToadShot. DoCallFunction then sets CanMagicCrapaud, and the next LanceProjectile with a
 * target spends it; other shots go the base way.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Fight;
using Pellomar.Game.Params;
using Pellomar.Game.Session;
using static Pellomar.Game.Fight.GestionnairePoolingProjectile;

namespace Pellomar.Game.Units;

/// <summary>One of its shots in a while turns the victim into a toad.</summary>
public sealed class AI_Abricot : Fruit_Distance_Degats
{
    private float timerGrenouille;
    private bool CanMagicCrapaud;

    public required UnSon ToadSound { get; init; }

    /// <summary>
    /// The card counts in tenths of a second: 85 means 8.5 seconds.
    /// </summary>
    private float IntervalLanceGrenouille => monFruit.Power<PouvoirCrapaud>().crapaud_frequence / 10f;

    private bool CanShootGrenouille => timerGrenouille > IntervalLanceGrenouille;

    protected override void Initafter()
    {
        timerGrenouille = 0;
        CanMagicCrapaud = false;
    }

    protected override void BehaviourFruit()
    {
        base.BehaviourFruit();
        // Time stands still while a toad shot is loaded, so waiting for a target earns no second
        // one.
        if (!MultiplayerEventsManager.IsGameServer || CanMagicCrapaud || IsGone) return;

        timerGrenouille += Time.Delta;
        if (CanShootGrenouille) callFunctionFromServer(FighterAct.LoadToadShot, 0, 0, 0, 0);
    }

    public override void DoCallFunction(FighterAct id, int a, int b, int c, int d)
    {
        base.DoCallFunction(id, a, b, c, d);
        if (id == FighterAct.LoadToadShot) CanMagicCrapaud = true;
    }

    public override void LanceProjectile(int id)
    {
        // Without a target the toad shot stays loaded for a later strike.
        if (!CanMagicCrapaud || Cible is null)
        {
            base.LanceProjectile(id);
            return;
        }

        var size = CanShootGrenouille ? 1.35f : 1;
        Shoot(Shot! with { Projectile = Pool_Proj_Abricot_Crapaud, Size = size, HasPower = true, Sounds = [ToadSound] }, id);
        timerGrenouille = 0;
        CanMagicCrapaud = false;
    }
}
