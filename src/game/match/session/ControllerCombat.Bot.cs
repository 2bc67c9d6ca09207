/*
 * Plays cards for the AI seats, on the game server only. Each update, OnUpdate adds to a timer;
 * once that passes nextPop and AI_brain agrees, every AI seat of the match is asked for a card,
 * which goes out through SendLanceStackIA. Nothing is played until StartPartie has been called
 * while an instance exists.
 */
using Pellomar.Engine;

namespace Pellomar.Game;

// When the seats without a player have their turn.
public sealed partial class ControllerCombat
{
    private static float timerrepopAis;
    private static bool CanDoPop;

    /// <summary>Seconds the bot waits before its next play.</summary>
    public static float nextPop { get; private set; }

    /// <summary>The bot plays in this match.</summary>
    public static bool _dopop { get; set; }

    /// <summary>The bot has played its last card.</summary>
    public static bool CantPopAI { get; set; }

    public static void StartPartie() => CanDoPop = instance is not null;

    protected override void OnUpdate()
    {
        if (!MultiplayerEventsManager.IsGameServer) return;

        // Counted before the checks below, so it runs even while the bot may not play; it falls
        // back to 0 as soon as the gauge is under 10.
        AI_brain.tNect10 = PartieController._quantityElixirJ2 >= 10 ? AI_brain.tNect10 + Time.Delta : 0;
        if (!CanDoPop || !PartieController.isIA) return;

        GestionTimerAI();
        AI_brain.ManagerEmotes();
    }

    private static void GestionTimerAI()
    {
        timerrepopAis += Time.Delta;
        // The timer is kept when HasToPlay refuses, so the play comes at the first update that
        // agrees.
        if (timerrepopAis <= nextPop || !AI_brain.HasToPlay()) return;

        // The wait starts anew even if no card comes of this turn. Arena 1 adds 2 seconds to the
        // drawn time, arena 3 and above none.
        timerrepopAis = 0;
        // Beginners get time to think.
        nextPop = Chance.Between(AI_brain.MinViva / 10f, AI_brain.MaxViva / 10f) + Math.Max(0, 3 - ParamsPartie.Arene);
        GestionDeCreationDesFruits();
    }

    private static void GestionDeCreationDesFruits()
    {
        if (!_dopop || CantPopAI || ModelJoueur.is_tuto || MultiplayerEventsManager.IsModeLag()) return;

        if (!ParamsPartie.IsPartieDouble)
        {
            if (ParamsPartie.PartieAdversaire.isIA) Jouer((false, 0), ParamsPartie.NumCeJoueur);
            return;
        }

        // The ally has the other number on this side: 1 for player 0, otherwise 0.
        var allie = ParamsPartie.NumCeJoueur == 0 ? 1 : 0;
        if (ParamsPartie.PartiesClient[0].isIA) Jouer((true, allie), allie);
        for (var i = 0; i < 2; i++)
            if (ParamsPartie.PartiesAdversaire[i].isIA) Jouer((false, i), i);
    }

    private static void Jouer((bool Cote, int Num) siege, int num)
    {
        // A card number of -1 means that there is nothing to play for this seat.
        var (fruit, (_, position, floor), niveau) = AI_brain.GetBestAI(siege);
        if (fruit == -1) return;

        var delai = ModelsFruits.GetFruitByNumAndLvl(fruit, 1)?.temps_spawn ?? 0;
        MultiplayerEventsManager.SendLanceStackIA(fruit, delai + 0.51f, niveau, siege.Cote, num, floor, position);
    }
}
