/*
 * Asks a fixed question, so showing it needs no preparation: No closes the sheet, Yes calls
 * GameController.QuitKalvoria.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;

namespace Pellomar.Game.Home;

/// <summary>Asks before the game ends.</summary>
public sealed class GestionFicheQuitterJeu : Fiche<GestionFicheQuitterJeu>
{
    /// <summary>
    /// The texts are read once, when the sheet is created, and kept for later showings.
    /// </summary>
    public GestionFicheQuitterJeu() : base(Textes.QuitterQuestion) => Corps.Avec(
        Icones.Creer("emotes/bleue-pleure", 240),
        new Row(Theme.GrandEcart)
        {
            new Bouton(Textes.Non, Teinte.Bleu, CloseFiche, 400, 112),
            new Bouton(Textes.Oui, Teinte.Rouge, GameController.QuitKalvoria, 400, 112),
        });

    public static void AfficherFicheValiderQuitter() => Ouvrir();
}
