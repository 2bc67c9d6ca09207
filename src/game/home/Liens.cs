using Pellomar.Game.Util;

namespace Pellomar.Game.Home;

/// <summary>
/// What the home's shell asks of the sheets and services of its rooms. Each room sets its own in its <see cref="Salle.Brancher"/>.
/// </summary>
public static class Liens
{
    /// <summary>The level display, for the level that the player has.</summary>
    public static Action? AfficheLevelActuel { get; set; }

    public static Action? AfficherFicheVIP { get; set; }

    /// <summary>The sheet after a match: for gems it triples the wands that were won, or saves those that would be lost.</summary>
    public static Action? AfficherFichePertePartie { get; set; }

    /// <summary>The sheets behind the battle page's corner buttons: friends, rankings, last matches.</summary>
    public static Action? AfficherFichePotos { get; set; }

    /// <inheritdoc cref="AfficherFichePotos"/>
    public static Action? AfficherFicheClassement { get; set; }

    /// <inheritdoc cref="AfficherFichePotos"/>
    public static Action? AfficherFicheHisto { get; set; }

    /// <summary>A card's sheet is on the screen.</summary>
    public static Func<bool>? FicheDeCarteOuverte { get; set; }

    /// <summary>A clan duel keeps the bar locked.</summary>
    public static Func<bool>? BloqueControlsForDuel { get; set; }

    /// <summary>The sheet of the cards that clan mates gave meanwhile.</summary>
    public static Action? AfficherFicheCartesRecues { get; set; }

    /// <summary>The player's own profile, with the notifications.</summary>
    public static Action? AfficherMonProfil { get; set; }

    /// <summary>Unread clan notifications and messages of the game's makers.</summary>
    public static Func<int>? NbNotifsActu { get; set; }

    /// <summary>The rankings as they were left.</summary>
    public static Action? RouvrirClassement { get; set; }

    public static Action? RouvrirAmis { get; set; }

    public static Action? AfficherFicheCreerPseudo { get; set; }

    public static Action? AfficherFicheChangementPseudo { get; set; }

    public static Func<bool>? FichePseudoOuverte { get; set; }

    /// <summary>The support's mailbox.</summary>
    public static Action? CallChat { get; set; }

    /// <summary>Fetches the shop's offers anew, by force.</summary>
    public static Action? MajBoutique { get; set; }

    public static IMagasin? Magasin { get; set; }
}
