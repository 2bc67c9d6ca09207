using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Fight;

// The seats without a player.
public sealed partial class ControllerCombat
{
    private readonly List<Cerveau> cerveaux = [];

    /// <summary>The bot has played its last card.</summary>
    public static bool CantPopAI { get; set; }

    /// <summary>The bot plays the near side too: for matches without a player.</summary>
    public static bool BotDesDeuxCotes { get; set; }

    /// <summary>The bot that plays in the near player's place. Its opponent takes it for a person, and spares a beginner.</summary>
    public static ParamsPartieJoueur? Doublure { get; set; }

    /// <summary>Fighters may come now; every seat without a player gets somebody to play it.</summary>
    public static void StartPartie()
    {
        if (instance is null) return;

        instance.cerveaux.Clear();
        if (!MultiplayerEventsManager.IsGameServer || !PartieController.isIA) return;

        Asseoir(true, ParamsPartie.PartiesClient);
        Asseoir(false, ParamsPartie.PartiesAdversaire);

        static void Asseoir(bool cote, ParamsPartieJoueur[] joueurs)
        {
            for (var i = 0; i < joueurs.Length; i++)
                if (BotDe(joueurs[i], cote) is { } bot) instance!.cerveaux.Add(new((cote, i), bot));
        }

        static ParamsPartieJoueur? BotDe(ParamsPartieJoueur joueur, bool cote)
        {
            if (joueur.isIA) return joueur;
            if (!cote) return null;

            return BotDesDeuxCotes ? ParamsPartie.PartieAdversaire : Doublure;
        }
    }

    protected override void OnUpdate()
    {
        if (cerveaux.Count == 0) return;

        if (PartieController.isIA && !CantPopAI && !ModelJoueur.is_tuto && !MultiplayerEventsManager.IsModeLag())
            foreach (var cerveau in cerveaux) cerveau.GestionTimerAI();
        AI_brain.ManagerEmotes();
    }
}
