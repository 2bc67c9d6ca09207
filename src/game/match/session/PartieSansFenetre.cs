using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Net;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Util;

namespace Pellomar.Game.Match.Session;

/// <summary>A local match that nobody watches: as fast as the machine can, with a clock of its own. The rules must have been read.</summary>
public sealed class PartieSansFenetre : IDisposable
{
    private readonly TimeProvider horlogeAvant = ModelPrincipal.Horloge;

    /// <param name="joueur">The near side, in the shape of a bot's profile.</param>
    /// <param name="adversaire">The far side, likewise.</param>
    public PartieSansFenetre(
        JsonMap joueur, JsonMap adversaire, int seed = 1, bool botDesDeuxCotes = false, TypeDePartie type = TypeDePartie.normal)
    {
        Stage = new(seed);
        PartieController.isIA = true;
        ControllerCombat.BotDesDeuxCotes = botDesDeuxCotes;
        Preparer(joueur, adversaire, type);
        Stage.Scenes.Load(TerrainDeJeu.SceneNue);
        Stage.Step();
        Stage.Step();
        MultiplayerEventsManager.StartPartie(0);
    }

    public Stage Stage { get; }

    /// <summary>All that such a match needs of a login: the rules that come with the game, and a number that no bot has.</summary>
    public static void LireLesRegles()
    {
        ParamsJeu.FromDictionary(Donnees.Regles(), FromServer: true);
        ModelJoueur.IDJoueur = 1;
    }

    /// <summary>Everything but the scene itself. The match then goes by the clock of its stage.</summary>
    public static void Preparer(JsonMap joueur, JsonMap adversaire, TypeDePartie type = TypeDePartie.normal)
    {
        ModelPrincipal.Horloge = new HorlogeDeScene();
        Quillvexs_Client.type_de_partie = type;
        ParamsPartie.Reset();
        ParamsPartie.FromDictionary(new()
        {
            ["type"] = "ia",
            ["profil_ia"] = adversaire,
            ["joueur"] = new JsonList
            {
                new JsonMap(joueur) { ["no_joueur"] = ModelJoueur.IDJoueur, ["nom_joueur"] = joueur.GetString("nom"), ["type"] = 1 },
            },
        });
        MultiplayerEventsManager.Reset();
        MultiplayerEventsManager.StartLocal();
    }

    /// <summary>Cards played so far, refused ones included.</summary>
    public int Coups => (MultiplayerEventsManager.Implementation as MultiplayerEventManager_Local)?.Coups ?? 0;

    /// <summary>Leaves the field; the number of objects that should have gone with it and did not.</summary>
    public int Quitter()
    {
        MultiplayerEventsManager.Reset();
        RessourcesLoader.Reset();
        Stage.Scenes.Load(Coquille.SceneDePassage);
        Stage.Step();
        return Stage.Root.Children.Count(objet => !objet.KeepAcrossScenes) - 1;
    }

    /// <summary>Called after each frame.</summary>
    public Action? ApresLImage { get; set; }

    /// <summary>Plays on, until the end at most.</summary>
    public PartieSansFenetre Avancer(float secondes)
    {
        for (var images = (int)(secondes * 60); images > 0 && !MultiplayerEventsManager.PartieFinie; images--)
        {
            Stage.Step();
            ApresLImage?.Invoke();
        }

        return this;
    }

    public void Dispose()
    {
        Stage.Dispose();
        MultiplayerEventsManager.Reset();
        ControllerCombat.BotDesDeuxCotes = false;
        ControllerCombat.Doublure = null;
        ModelPrincipal.Horloge = horlogeAvant;
    }
}
