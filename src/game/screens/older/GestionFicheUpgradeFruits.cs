/*
 * Builds a sheet with a picture, a text and two choices; each choice closes the sheet and then
 * goes its own way, into the match or to the deck page.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Models;

namespace Pellomar.Game.Older;

/// <summary>Tells the player before a match that cards can be upgraded. Only its two buttons close it.</summary>
public sealed class GestionFicheUpgradeFruits : Sheet<GestionFicheUpgradeFruits>
{
    public GestionFicheUpgradeFruits() : base(Texts.CardsToUpgradeTitle)
    {
        boutonclose.Active = false;
        Body.With(
            Icons.Create(Icons.Cards, 220).With(Icons.Create("icons/arrow-green", 110).At(Align.BottomRight, 30)),
            TextPresets.Brown(Texts.CardsToUpgradeText, Theme.NameText).AsParagraph(),
            new Row(Theme.BigGap)
            {
                CreateChoice(Texts.PlayAnyway, ButtonColor.Blue, ControllerMenuSprite.ForceLaunchJeu),
                CreateChoice(Texts.Upgrade, ButtonColor.Green, MenuViewSprite.AffichePageDeckForUpgrade),
            });
    }

    /// <summary>
    /// Without an action here, and with the close button off, the player has to pick one of the two
    /// choices.
    /// </summary>
    protected override Action? BlockerAction => null;

    public static void AfficherUpgradeFruits() => Open();

    /// <summary>
    /// Combined delegates run in order, so the sheet is closed before next starts.
    /// </summary>
    private static Button CreateChoice(string caption, ButtonColor tint, Action next) => new(caption, tint, CloseFiche + next);
}
