using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Session;

namespace Pellomar.Game.Fight;

// The seats without a player.
public sealed partial class ControllerCombat
{
    private readonly List<BotBrain> brains = [];

    /// <summary>The bot has played its last card.</summary>
    public static bool CantPopAI { get; set; }

    /// <summary>The bot plays the near side too: for matches without a player.</summary>
    public static bool HasBotsOnBothSides { get; set; }

    /// <summary>The bot that plays in the near player's place. Its opponent takes it for a person, and spares a beginner.</summary>
    public static ParamsPartieJoueur? SubstituteBot { get; set; }

    /// <summary>Fighters may come now; every seat without a player gets somebody to play it.</summary>
    public static void StartPartie()
    {
        if (instance is null) return;

        instance.brains.Clear();
        if (!MultiplayerEventsManager.IsGameServer || !PartieController.isIA) return;

        AddBots(true, ParamsPartie.PartiesClient);
        AddBots(false, ParamsPartie.PartiesAdversaire);

        static void AddBots(bool side, ParamsPartieJoueur[] players)
        {
            for (var i = 0; i < players.Length; i++)
                if (GetBot(players[i], side) is { } bot) instance!.brains.Add(new((side, i), bot));
        }

        static ParamsPartieJoueur? GetBot(ParamsPartieJoueur player, bool side)
        {
            if (player.isIA) return player;
            if (!side) return null;

            return HasBotsOnBothSides ? ParamsPartie.PartieAdversaire : SubstituteBot;
        }
    }

    protected override void OnUpdate()
    {
        if (brains.Count == 0) return;

        if (PartieController.isIA && !CantPopAI && !ModelJoueur.is_tuto && !MultiplayerEventsManager.IsModeLag())
            foreach (var brain in brains) brain.GestionTimerAI();
        AI_brain.ManagerEmotes();
    }
}
