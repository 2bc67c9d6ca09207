/*
 * Builds the waiting screen of a game server and keeps its seat count up to date. Creer makes the
 * scene and adds the view to it; StartView resets the seats through MultiplayUtilities and starts
 * Compter, which reads the server's data and schedules itself again. Both rely on the static A2S,
 * which may be null: the count is then hidden and the reset only logs.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;

namespace Pellomar.Game.Ancien;

/// <summary>Where a hosted game server waited between two matches.</summary>
public sealed class MultiplayLobby : AbsView
{
    private const float VerificationDelay = 0.1f;

    private readonly Etiquette places = Etiquette.Creme("", Theme.TexteSection);

    public static MultiplayLobby? Instance { get; private set; }

    /// <summary>The whole scene: the two queens doze beside the count of the seats that are taken.</summary>
    public static SceneObject Creer()
    {
        var lobby = new MultiplayLobby();
        var canvas = MenuViewSprite.CreerCanvas("lobby", out var ecran);
        ecran.Avec(new Image("fonds/combat").FillParent(), new Column(Theme.GrandEcart)
        {
            Etiquette.Enseigne(Textes.EnAttenteDeJoueurs),
            Icones.Creer("accueil/ile", 760),
            new Row(Theme.GrandEcart) { Icones.Creer("emotes/bleue-dormir", 220), lobby.places, Icones.Creer("emotes/rouge-dormir", 220) },
        });
        canvas.Add(lobby);
        return canvas;
    }

    public override void StartView()
    {
        Log.Write("[MultiplayLobby] StartView");
        MultiplayUtilities.PartieEnded();
        Compter();
    }

    protected override void OnCreate()
    {
        Log.Write("[MultiplayLobby] Retour au Lobby");
        Instance = this;
        GameController.OnViewAwake(this);
        GC.Collect();
    }

    protected override void OnDestroy()
    {
        // A newer lobby may have registered itself before this one goes, and its reference must
        // stay.
        if (Instance == this) Instance = null;
    }

    private void Compter()
    {
        var serveur = MultiplayUtilities.A2S?._ServerInfo._Data;
        // Hidden while there is no data; with one player of two it reads 1 / 2. The timer goes on
        // either way, so the count appears about 0.1 seconds after the data does.
        places.Active = serveur is not null;
        if (serveur is not null) places.Texte = $"{Typo.Nombre(serveur.Players)} / {Typo.Nombre(serveur.MaxPlayers)}";
        After(VerificationDelay, Compter);
    }
}

public static class MultiplayUtilities
{
    public static BaseA2S? A2S { get; set; }

    /// <summary>The server tells that both its seats are free.</summary>
    public static void PartieEnded()
    {
        Log.Write(A2S is null ? "PartieEnded A2S null" : "PartieEnded");
        A2S?.SetPlayers(0);
        A2S?.SetMaxPlayers(2);
    }
}
