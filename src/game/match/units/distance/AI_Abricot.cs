/*
 * A shooter that swaps one of its shots for a toad shot now and then. Only the game server runs
 * the timer; when it is full, callFunctionFromServer leads to DoCallFunction, which sets
 * CanMagicCrapaud. The next LanceProjectile with a target spends that flag and starts the timer
 * over.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Units;

/// <summary>One of its shots in a while turns the victim into a toad.</summary>
public sealed class AI_Abricot : Fruit_Distance
{
    private const int grenouille = 251;
    private Tir? tirGrenouille;
    private float timerGrenouille;
    private bool CanMagicCrapaud;

    public _IDSon SonGrenouille { get; init; } = _IDSon.TirCrapaudMale;

    /// <summary>
    /// The card counts in tenths of a second: 80 means 8 seconds.
    /// </summary>
    private float IntervalLanceGrenouille => monFruit.Pouvoir<PouvoirCrapaud>().crapaud_frequence / 10f;

    protected override void Initafter()
    {
        timerGrenouille = 0;
        CanMagicCrapaud = false;
    }

    protected override void BehaviourFruit()
    {
        base.BehaviourFruit();
        if (!MultiplayerEventsManager.IsGameServer || CanMagicCrapaud) return;

        timerGrenouille += Time.Delta;
        if (timerGrenouille > IntervalLanceGrenouille) callFunctionFromServer(grenouille, 0, 0, 0, 0);
    }

    public override void DoCallFunction(int id, int a, int b, int c, int d)
    {
        base.DoCallFunction(id, a, b, c, d);
        if (id == grenouille) CanMagicCrapaud = true;
    }

    public override void LanceProjectile(int id)
    {
        // Without a target the base shoots nothing, so the toad shot stays ready for the next
        // strike.
        if (!CanMagicCrapaud || Cible is null)
        {
            base.LanceProjectile(id);
            return;
        }

        // Built from Tir at the first toad shot, then reused.
        tirGrenouille ??= Tir! with { Projectile = "Abricot_Crapaud", Taille = 1.35f, AvecPouvoir = true, Sons = [(SonGrenouille, 0.85f)] };
        tirGrenouille.Partir(this, id);
        timerGrenouille = 0;
        CanMagicCrapaud = false;
    }
}
