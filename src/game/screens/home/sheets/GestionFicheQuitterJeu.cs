/*
 * Builds its picture and both buttons once in the constructor, so opening has nothing to prepare:
 * No closes the sheet, while Yes calls GameController.QuitKalvoria without closing it first.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;

namespace Pellomar.Game.Home;

/// <summary>Asks before the game ends.</summary>
public sealed class GestionFicheQuitterJeu : Sheet<GestionFicheQuitterJeu>
{
    public GestionFicheQuitterJeu() : base(Texts.QuitQuestion) => Body.With(
        Icons.Create("emotes/blue-cry", 240),
        new Row(Theme.BigGap)
        {
            new Button(Texts.No, ButtonColor.Blue, CloseFiche, 400, 112),
            new Button(Texts.Yes, ButtonColor.Red, GameController.QuitKalvoria, 400, 112),
        });

    public static void AfficherFicheValiderQuitter() => Open();
}
