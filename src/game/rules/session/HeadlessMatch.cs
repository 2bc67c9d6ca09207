using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Params;
using Pellomar.Game.Util;

namespace Pellomar.Game.Session;

/// <summary>A local match that nobody watches: as fast as the machine can, with a clock of its own. The rules must have been read.</summary>
public sealed class HeadlessMatch : IDisposable
{
    private readonly TimeProvider clockBefore = ModelPrincipal.Clock;

    /// <param name="player">The near side, in the shape of a bot's profile.</param>
    /// <param name="opponent">The far side, likewise.</param>
    public HeadlessMatch(
        JsonMap player, JsonMap opponent, int seed = 1, bool botsOnBothSides = false, TypeDePartie type = TypeDePartie.normal)
    {
        Stage = new(seed);
        PartieController.isIA = true;
        ControllerCombat.HasBotsOnBothSides = botsOnBothSides;
        Prepare(player, opponent, type);
        Stage.Scenes.Load(Battlefield.HeadlessScene);
        Stage.Step();
        Stage.Step();
        MultiplayerEventsManager.StartPartie(0);
    }

    public Stage Stage { get; }

    /// <summary>
    /// Reads what such a match would otherwise get from a login: the rules that come with the game, and a player's number that no bot has.
    /// </summary>
    public static void ReadRules()
    {
        ParamsJeu.FromDictionary(GameData.ReadRules(), FromServer: true);
        ModelJoueur.IDJoueur = 1;
    }

    /// <summary>Sets up everything for a match but its scene. The match then goes by the clock of its stage.</summary>
    public static void Prepare(JsonMap player, JsonMap opponent, TypeDePartie type = TypeDePartie.normal)
    {
        ModelPrincipal.Clock = new SceneClock();
        Quillvexs_Client.type_de_partie = type;
        ParamsPartie.Reset();
        ParamsPartie.FromDictionary(new()
        {
            ["type"] = "ia",
            ["profil_ia"] = opponent,
            ["joueur"] = new JsonList { new JsonMap(player) { ["no_joueur"] = ModelJoueur.IDJoueur, ["type"] = 1 } },
        });
        MultiplayerEventsManager.Reset();
        MultiplayerEventsManager.StartLocal();
    }

    /// <summary>Cards played so far, refused ones included.</summary>
    public int PlayCount => (MultiplayerEventsManager.Implementation as MultiplayerEventManager_Local)?.PlayCount ?? 0;

    /// <summary>Leaves the field; the number of objects that should have gone with it and did not.</summary>
    public int Leave()
    {
        MultiplayerEventsManager.Reset();
        RessourcesLoader.Reset();
        Stage.Scenes.Load(GameShell.EmptyScene);
        Stage.Step();
        return Stage.Root.Children.Count(thing => !thing.KeepAcrossScenes) - 1;
    }

    /// <summary>Called after each frame.</summary>
    public Action? AfterFrame { get; set; }

    /// <summary>Lets the match go on for this many seconds, or until its end.</summary>
    public HeadlessMatch Advance(float seconds)
    {
        for (var frames = (int)(seconds * 60); frames > 0 && !MultiplayerEventsManager.PartieFinie; frames--)
        {
            Stage.Step();
            AfterFrame?.Invoke();
        }

        return this;
    }

    public void Dispose()
    {
        Stage.Dispose();
        MultiplayerEventsManager.Reset();
        ControllerCombat.HasBotsOnBothSides = false;
        ControllerCombat.SubstituteBot = null;
        ModelPrincipal.Clock = clockBefore;
    }
}
