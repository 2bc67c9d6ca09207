using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Params;
using Pellomar.Game.Session;
using Pellomar.Game.Util;

namespace Pellomar.Trials;

/// <summary>
/// The game's own client on a bare field: what the launcher does, without its screens. It needs a running stage, and the rules.
/// </summary>
public static class HeadlessClient
{
    /// <summary>The step at which the latest attempt to join has failed.</summary>
    public static int? FailedStep { get; private set; }

    public static void Join(int port, string ticket, int playerId)
    {
        Leave();
        FailedStep = null;
        ModelJoueur.IDJoueur = playerId;
        Prepare(TypeDePartie.normal);
        MultiplayerEventsManager.StartClient();
        Quillvexs_Client.OnDataPartieReceived = () => Stage.Current.Scenes.Load(Battlefield.HeadlessScene);
        Quillvexs_Client.OnGameStarted = end => WhenSceneIsReady(() => MultiplayerEventsManager.StartPartie(end));
        Quillvexs_Client.OnFail = step => FailedStep = step;
        Quillvexs_Client.RejoindrePartieEnCours(new(etat: true, "127.0.0.1", port, heure_debut: 0, TypeDePartie.normal, ticket));
        WhenSceneIsReady(MultiplayerEventsManager.SendStartPartie);
    }

    public static void WatchReplay(byte[] archive, RefereeOrder order, bool hostSide)
    {
        Leave();
        Prepare(TypeDePartie.replay);
        ParamsPartie.FromDictionary((JsonMap)Json.Parse(order.SetUp)!);
        ParamsPartie.IsHote = hostSide;
        FromGestionPartie.replay = archive;
        MultiplayerEventsManager.StartReplay();
        Stage.Current.Scenes.Load(Battlefield.HeadlessScene);
        WhenSceneIsReady(() => MultiplayerEventsManager.StartPartie(0));
    }

    public static void Leave()
    {
        Quillvexs_Client.Stop(resetTypePartie: true);
        MultiplayerEventsManager.Reset();
        Stage.Current.Scenes.Load(GameShell.EmptyScene);
        Stage.Current.Step(0);
    }

    /// <summary>Plays a card anywhere that it may be played, or casts a mushroom, if there is one ready.</summary>
    public static void PlayAtRandom(Random random)
    {
        if (!PartieController.CanPlay || PartieController.Stop) return;

        if (random.Next(4) == 0) GestionSpells.Slots[random.Next(2)].UseSpell();
        var place = random.Next(MesStacks.HandSize);
        var floor = random.Next(3) == 0 ? DropRules.OpponentFloor : DropRules.OwnFloor;
        if (MesStacks.Hand[place] is not { } card) return;

        var x = DropRules.GetArrivalPlace(card.StackFruit.num, floor, random.NextSingle() * Abs_IA.TailleMap);
        GestionnaireStacks.Play(place, floor, x);
    }

    private static void Prepare(TypeDePartie type)
    {
        // Beginners walk at other speeds.
        ModelJoueur.partie_gagne = 10;
        PartieController.isIA = false;
        Quillvexs_Client.type_de_partie = type;
        ParamsPartie.Reset();
    }

    private static void WhenSceneIsReady(Action action) =>
        BTimer.WaitUntil(() => PartieController.Instance?.syncableView.ID == 1, isReady => (isReady ? action : null)?.Invoke(), timeout: 10);
}
