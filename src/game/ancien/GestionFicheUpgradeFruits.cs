/*
 * Builds a sheet with a picture, a text and a row of two buttons: one goes on to launch the match,
 * the other to the deck page for upgrading. Choix makes both buttons, so each closes the sheet in
 * the same way.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Models;

namespace Pellomar.Game.Ancien;

/// <summary>Warns before a match that cards could grow. Only its two choices leave it.</summary>
public sealed class GestionFicheUpgradeFruits : Fiche<GestionFicheUpgradeFruits>
{
    public GestionFicheUpgradeFruits() : base(Textes.CartesAAmeliorerTitre)
    {
        boutonclose.Active = false;
        Corps.Avec(
            Icones.Creer(Icones.Cartes, 220).Avec(Icones.Creer("icones/fleche-verte", 110).A(Align.BottomRight, 30)),
            Typo.Brun(Textes.CartesAAmeliorerTexte, Theme.TexteNom).Paragraphe(),
            new Row(Theme.GrandEcart)
            {
                Choix(Textes.JouerQuandMeme, Teinte.Bleu, ControllerMenuSprite.ForceLaunchJeu),
                Choix(Textes.Ameliorer, Teinte.Vert, MenuViewSprite.AffichePageDeckForUpgrade),
            });
    }

    /// <summary>
    /// No action for the blocker, to match the hidden close button.
    /// </summary>
    protected override Action? ActionDuBloqueur => null;

    public static void AfficherUpgradeFruits() => Ouvrir();

    /// <summary>
    /// The delegates run in order: the sheet closes first, then suite starts.
    /// </summary>
    private static Bouton Choix(string legende, Teinte teinte, Action suite) => new(legende, teinte, CloseFiche + suite);
}
