using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Net;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Util;

namespace Pellomar.Trials;

/// <summary>
/// The game's own client on a bare field: what the launcher does, without its screens. It needs a running stage, and the rules.
/// </summary>
public static class ClientSansFenetre
{
    /// <summary>The step at which it has given up, since it last set out to join.</summary>
    public static int? Echec { get; private set; }

    public static void Rejoindre(int port, string ticket, int no_joueur)
    {
        Quitter();
        Echec = null;
        ModelJoueur.IDJoueur = no_joueur;
        Preparer(TypeDePartie.normal);
        MultiplayerEventsManager.StartClient();
        Quillvexs_Client.OnDataPartieReceived = () => Stage.Current.Scenes.Load(TerrainDeJeu.SceneNue);
        Quillvexs_Client.OnGameStarted = fin => QuandLaSceneEstLa(() => MultiplayerEventsManager.StartPartie(fin));
        Quillvexs_Client.OnFail = etape => Echec = etape;
        Quillvexs_Client.RejoindrePartieEnCours(new(etat: true, "127.0.0.1", port, heure_debut: 0, TypeDePartie.normal, ticket));
        QuandLaSceneEstLa(MultiplayerEventsManager.SendStartPartie);
    }

    public static void Revoir(byte[] archive, RefereeOrder ordre, bool coteHote)
    {
        Quitter();
        Preparer(TypeDePartie.replay);
        ParamsPartie.FromDictionary((JsonMap)Json.Parse(ordre.SetUp)!);
        ParamsPartie.IsHote = coteHote;
        FromGestionPartie.replay = archive;
        MultiplayerEventsManager.StartReplay();
        Stage.Current.Scenes.Load(TerrainDeJeu.SceneNue);
        QuandLaSceneEstLa(() => MultiplayerEventsManager.StartPartie(0));
    }

    public static void Quitter()
    {
        Quillvexs_Client.Stop(resetTypePartie: true);
        MultiplayerEventsManager.Reset();
        Stage.Current.Scenes.Load(Coquille.SceneDePassage);
        Stage.Current.Step(0);
    }

    /// <summary>Plays a card anywhere that it may be played, or casts a mushroom, if there is one ready.</summary>
    public static void JouerAuHasard(Random hasard)
    {
        if (!PartieController.CanPlay || PartieController.Stop) return;

        if (hasard.Next(4) == 0) GestionSpells.Slots[hasard.Next(2)].UseSpell();
        var place = hasard.Next(MesStacks.TailleMain);
        var voie = hasard.Next(3) == 0 ? ReglesDeDepot.VoieAdverse : ReglesDeDepot.SaVoie;
        if (MesStacks.Main[place] is not { } carte) return;

        var x = ReglesDeDepot.Place(carte.StackFruit.num, voie, hasard.NextSingle() * Abs_IA.TailleMap);
        GestionnaireStacks.Jouer(place, voie, x);
    }

    private static void Preparer(TypeDePartie type)
    {
        // Beginners walk at other speeds.
        ModelJoueur.partie_gagne = 10;
        PartieController.isIA = false;
        Quillvexs_Client.type_de_partie = type;
        ParamsPartie.Reset();
    }

    private static void QuandLaSceneEstLa(Action faire) =>
        BTimer.WaitUntil(() => PartieController.Instance?.syncableView.ID == 1, venue => (venue ? faire : null)?.Invoke(), timeout: 10);
}
