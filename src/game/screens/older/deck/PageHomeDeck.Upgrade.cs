/*
 * Raises a card by one level and shows the experience gained. Upgrade checks the card, changes the
 * player's data at once and then sends the request, so the page shows the new level before the
 * server answers in UpgradeCarteComplete. The flight of experience is started separately through
 * LanceFXGainXP: LancerGainXpUpgrade sets the header back and each arriving particle moves it
 * forward again. The static methods work on the page's Instance; without one the upgrades return
 * false and the effect is skipped.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Older;

// The older way to make a card stronger: missing flowers are not offered for gems.
public sealed partial class PageHomeDeck
{
    private const int maxParticles = 50;

    /// <summary>
    /// The experience still in flight: the header shows the player's total less this amount.
    /// </summary>
    private int GainXPRestant;

    /// <returns>Whether it goes ahead; if not, the player has been told why.</returns>
    public static bool UpgradeCarteFruit(int id) => Instance?.Upgrade(id, isChampi: false) ?? false;

    /// <inheritdoc cref="UpgradeCarteFruit"/>
    public static bool UpgradeCarteChampi(int id) => Instance?.Upgrade(id, isChampi: true) ?? false;

    /// <summary>Makes the last upgrade's experience fly from this element into the header.</summary>
    public static void LanceFXGainXP(Element start) => Instance?.LancerGainXpUpgrade(FromUpgradeCarte.LastXPUpgrade, start);

    public bool Upgrade(int id, bool isChampi)
    {
        // A card that is missing or still to be discovered is an error of the caller and throws,
        // unlike a refusal, which is told to the player.
        if (ModelFruitsJoueur.GetCarteJoueur(id, isChampi) is not { a_decouvrir: false } card)
        {
            throw new MyException(isChampi
                ? $"[PageHomeDeck] UpgradeCarteChampi({id}) chamipgnon non disponible pour ce joueur"
                : $"[PageHomeDeck] UpgradeCarteFruit({id}) fruit non disponible pour ce joueur");
        }

        // Worked out before the level rises, as the copies and droplets deducted below are those
        // of the step being bought.
        var next = CardUpgrade.Of(card);
        if (GetRefusal(card, next) is { } reason)
        {
            AffichageInfos.AfficheMessage(reason, couleur: Palette.PureRed);
            return false;
        }

        card.niv++;
        card.carte -= next.Copies;
        ModelJoueur.droplets -= next.Rule.droplets;
        // Comes after the changes to the model, from which the collection's card is read again.
        zone_fruits_champis.ReinitCarteID(id, isChampi);
        UpgradeCarte(id, isChampi);
        return true;
    }

    public void LancerGainXpUpgrade(int nb, Element start)
    {
        // One particle per point, up to the maximum. With 0 or less there are none, so OnArrived
        // does not run and its division by particles cannot meet a zero.
        var particles = Math.Clamp(nb, 0, maxParticles);
        GainXPRestant = nb;
        // ModelJoueur.xp is taken to include the gain already, so the header first goes back by
        // nb.
        MenuView.Header.XpUpgrade(ModelJoueur.xp - nb);
        for (var i = 0; i < particles; i++)
        {
            FXGainXP.Create(Icons.Xp, start, MenuView.ParentFxXP)
                .Init(default, i, MenuView.IcoXP, OnArrived, amplitude: 50, delaiDepartMin: 0.0015f, delaiDepartMax: 0.015f);
        }

        // The particles bring equal parts, rounded down: this also shows the rest.
        After(5, GameController.UpdateView);

        // For 120 points, 50 particles bring 2 each, which leaves 20 for the final update; for 30
        // points, 30 particles bring 1 each and nothing is left.
        void OnArrived() => AnimXpComplete(nb / particles);
    }

    /// <summary>
    /// Null means the upgrade may go ahead. Only the first obstacle is reported: the maximum level,
    /// then missing copies, then missing flowers.
    /// </summary>
    private static string? GetRefusal(ModelFruitJoueur card, CardUpgrade next)
    {
        var isMushroom = card.isChampi();
        if (card.niv >= ParamsJeu.niv_max_fruit) return isMushroom ? Texts.MushroomAtMaxLevel : Texts.FruitAtMaxLevel;
        if (card.carte < next.Copies) return isMushroom ? Texts.MissingMushroomCopies : Texts.MissingFruitCopies;
        if (next.MissingFlowers == 0) return null;

        return (isMushroom ? Texts.MissingMushroomFlowers : Texts.MissingFruitFlowers)
            .With("cout", next.Rule.droplets).With("soleil", ModelJoueur.droplets).With("manque", next.MissingFlowers);
    }

    private void UpgradeCarte(int id, bool isChampi)
    {
        ControllerExternalData.SendAction(
            new PHP_Menu_UpgradeCarte { fruit_to_upgrade = id, type_fruit = CardKind(isChampi), callback_empty = UpgradeCarteComplete });
        ShowDeckAgain();
        GameController.UpdateView();
    }

    private void UpgradeCarteComplete()
    {
        // The answer can arrive after the page is gone, when there is nothing left to refresh.
        if (IsDestroyed) return;

        ShowDeckAgain();

        // The sheet has begun to celebrate, which a refusal cuts short.
        if (FromUpgradeCarte.LastStatus == StatusUpgradeCarte.OK) MenuView.FicheInfosFruit?.UpgradeServerOK();
        else MenuView.FicheInfosFruit?.RemoveInfos();
    }

    private void AnimXpComplete(int GainXpParTic)
    {
        GainXPRestant = Math.Max(0, GainXPRestant - GainXpParTic);
        MenuView.Header.XpUpgrade(ModelJoueur.xp - GainXPRestant);
        // If the parts add up to the whole gain, the last arrival refreshes the view without
        // waiting for the timer.
        if (GainXPRestant == 0) GameController.UpdateView();
    }
}
