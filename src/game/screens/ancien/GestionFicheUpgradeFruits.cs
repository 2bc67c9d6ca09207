/*
 * Builds a sheet with a picture, a text and two buttons, one going on to the match and the other
 * to the deck page. The close button is hidden and BlockerAction is null, so the player has to
 * choose.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Models;

namespace Pellomar.Game.Ancien;

/// <summary>Warns before a match that cards could grow. Only its two choices leave it.</summary>
public sealed class GestionFicheUpgradeFruits : Sheet<GestionFicheUpgradeFruits>
{
    public GestionFicheUpgradeFruits() : base(Textes.CardsToUpgradeTitle)
    {
        boutonclose.Active = false;
        Body.With(
            Icones.Creer(Icones.Cartes, 220).With(Icones.Creer("icones/fleche-verte", 110).At(Align.BottomRight, 30)),
            TextPresets.Brown(Textes.CardsToUpgradeText, Theme.NameText).AsParagraph(),
            new Row(Theme.BigGap)
            {
                CreateChoice(Textes.PlayAnyway, ButtonColor.Bleu, ControllerMenuSprite.ForceLaunchJeu),
                CreateChoice(Textes.Upgrade, ButtonColor.Green, MenuViewSprite.AffichePageDeckForUpgrade),
            });
    }

    protected override Action? BlockerAction => null;

    public static void AfficherUpgradeFruits() => Open();

    /// <summary>
    /// Joined delegates run in order, so the sheet is closed before the match or the deck page is
    /// asked for.
    /// </summary>
    private static Bouton CreateChoice(string caption, ButtonColor tint, Action next) => new(caption, tint, CloseFiche + next);
}
