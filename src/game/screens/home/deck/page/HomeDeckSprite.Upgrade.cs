/*
 * Upgrades a card and shows the result before the server has answered. TryUpgrade checks the
 * copies and flowers, then UpgradeCarte notes the old values and sends the request, and
 * UpgradeCarteComplete puts them back if the answer is not OK. Missing flowers lead through
 * OfferFlowers, where gems can pay for them. HomeHeader.CanMajXP is switched off with the request,
 * and a refusal, the end of the experience count in LancerGainXpUpgrade or the destruction of the
 * page switches it on again.
 */
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Deck;

// Making a card stronger: the checks, the request, and the experience that it brings.
public sealed partial class HomeDeckSprite
{
    private const int maxParticles = 50;

    /// <param name="ValiderUpgrade">Called with true if the upgrade goes ahead. If flowers are missing, it waits for the answer to the
    /// offer to buy them; if gems are missing too, it is never called.</param>
    public static void UpgradeCarteFruit(int id, Action<bool> ValiderUpgrade) => TryUpgrade(id, isMushroom: false, ValiderUpgrade);

    /// <inheritdoc cref="UpgradeCarteFruit"/>
    public static void UpgradeCarteChampi(int id, Action<bool> ValiderUpgrade) => TryUpgrade(id, isMushroom: true, ValiderUpgrade);

    /// <summary>The celebration is over, and the server has agreed.</summary>
    public static void OnAnimeUpgradeComplete()
    {
        CarteDeck.ResetDoigtTuto();
        GameController.UpdateView();
        MenuViewSprite.ForceMajBoutique();
        OnDeselectCarte();
        Instance?.UpdateCartesContent();
    }

    /// <summary>Makes the last upgrade's experience fly from this element into the header.</summary>
    public static void LanceFXGainXP(Element clipDepart) => Instance?.LancerGainXpUpgrade(FromUpgradeCarte.LastXPUpgrade, clipDepart);

    private static void TryUpgrade(int id, bool isMushroom, Action<bool> confirm)
    {
        if (Instance is not { } deck)
        {
            confirm(false);
            return;
        }

        // Rejects a card that the player does not have as well as one still to be discovered; from
        // here on, the card is an owned one.
        if (ModelFruitsJoueur.GetCarteJoueur(id, isMushroom) is not { a_decouvrir: false } card)
        {
            throw new MyException(isMushroom
                ? $"[PageHomeDeck] UpgradeCarteChampi({id}) chamipgnon non disponible pour ce joueur"
                : $"[PageHomeDeck] UpgradeCarteFruit({id}) fruit non disponible pour ce joueur");
        }

        var next = CardUpgrade.Of(card);
        // A card at its top level is caught here too, so HasEnoughCopies has to be false for it;
        // IsAtTop then merely picks the message.
        if (!next.HasEnoughCopies)
        {
            ShowRefusal(next.IsAtTop ? StatusUpgradeCarte.carte_niv_max : StatusUpgradeCarte.pas_assez_de_cartes, isMushroom);
            confirm(false);
        }
        else if (next.MissingFlowers > 0) deck.OfferFlowers(card, next.MissingFlowers, confirm);
        else
        {
            deck.UpgradeCarte(card, achat_droplets: false);
            // Anticipates the answer. The purchase with gems skips this: there, card and flowers
            // are not changed along with the request.
            card.niv++;
            card.carte -= next.Copies;
            ModelJoueur.droplets -= next.Rule.droplets;
            deck.ForceUpdateCarte(id, isMushroom);
            confirm(true);
        }
    }

    /// <summary>
    /// OK is no refusal: it ends in the exception, like any status without a message.
    /// </summary>
    private static void ShowRefusal(StatusUpgradeCarte status, bool isChampi) => AffichageInfos.AfficheMessage(
        status switch
        {
            StatusUpgradeCarte.pas_assez_de_cartes => isChampi ? Texts.MissingMushroomCopies : Texts.MissingFruitCopies,
            StatusUpgradeCarte.pas_assez_de_gem => Texts.NotEnoughGems,
            StatusUpgradeCarte.pas_assez_de_fleurs => Texts.NotEnoughFlowers,
            StatusUpgradeCarte.carte_niv_max => isChampi ? Texts.MushroomAtMaxLevel : Texts.FruitAtMaxLevel,
            _ => throw new MyException($"HomeDeckSprite UpgradeCarteComplete status non géré: {status}"),
        },
        couleur: Palette.Alert);

    private void OfferFlowers(ModelFruitJoueur card, int missing, Action<bool> confirm)
    {
        var price = ParamsBoutique.CombienDeGemsPourDesFleurs(missing);
        // Settled when the dialog opens, so Reply follows the price and the gems of that moment.
        var affordable = ModelJoueur.gem >= price;
        MenuViewSprite.FicheInfosFruit?.SetBehindDialog(true);
        GestionFicheDialogue.AfficherFicheDialogue(
            Texts.NotEnoughFlowers, Texts.MissingFlowers.With("nb", missing), $"{TextPresets.Number(price)} {Icons.InText(Icons.Gem)}",
            Reply, GestionFicheDialogue.colorBouton.vert, AutoSaut: false);

        // At a price of 20, a player with 25 gems gets confirm(yes) for either reply, after the
        // request if it is a yes. With 15 gems, a yes closes the sheet and opens the gem shop, and
        // a no just brings the sheet back to the front.
        void Reply(bool yes)
        {
            MenuViewSprite.FicheInfosFruit?.SetBehindDialog(false);
            if (affordable)
            {
                if (yes) UpgradeCarte(card, achat_droplets: true);
                confirm(yes);
            }
            else if (yes)
            {
                Abandon(StatusUpgradeCarte.pas_assez_de_gem, card.isChampi());
                HomeHeader.OpenBoutiqueGems();
            }
        }
    }

    /// <summary>Call it before anything is changed here: after a refusal, card and flowers are set back to what they are now.</summary>
    private void UpgradeCarte(ModelFruitJoueur carte, bool achat_droplets)
    {
        // A copy, because TryUpgrade changes the card itself right after this call.
        var before = carte.Clone();
        var flowers = ModelJoueur.droplets;
        HomeHeader.CanMajXP = false;
        ControllerExternalData.SendAction(new PHP_Menu_UpgradeCarte
        {
            fruit_to_upgrade = carte.id,
            type_fruit = GetCardKind(carte.isChampi()),
            achat_droplets = achat_droplets,
            callback_empty = () => UpgradeCarteComplete(before, flowers),
        });
    }

    private void UpgradeCarteComplete(ModelFruitJoueur before, int fleurs)
    {
        // The answer may arrive after the page is gone; it then changes nothing here.
        if (IsDestroyed) return;

        var isMushroom = before.isChampi();
        // The callback has no argument, so the outcome is read from FromUpgradeCarte.
        var accepted = FromUpgradeCarte.LastStatus == StatusUpgradeCarte.OK;
        if (accepted) MenuViewSprite.FicheInfosFruit?.UpgradeServerOK();
        else
        {
            // A card sent at niv 3 with 10 copies and shown meanwhile as 4 and 6 goes back to 3
            // and 10.
            ModelFruitsJoueur.MajCarte(before.id, isMushroom, [before.id, before.niv, before.carte]);
            ModelJoueur.droplets = fleurs;
            HomeHeader.CanMajXP = true;
            Abandon(FromUpgradeCarte.LastStatus, isMushroom);
            GameController.UpdateView();
        }

        // Looks up the player's card by its number, since before is just the copy.
        ModelFruitsJoueur.GetCarteJoueur(before.id, isMushroom)?.ForceMajModel();
        ForceUpdateCarte(before.id, isMushroom);
    }

    private void Abandon(StatusUpgradeCarte status, bool isMushroom)
    {
        MenuViewSprite.FicheInfosFruit?.RemoveInfos();
        carte_fiche_actu = chosen = null;
        ShowRefusal(status, isMushroom);
    }

    private void UpdateCartesContent()
    {
        zoneDeck.ForceMajDeck();
        zoneFruit.JustUpdateContents();
        zoneChampi.JustUpdateContents();
    }

    private void LancerGainXpUpgrade(int nb, Element clipDepart)
    {
        // The cap limits the particles, not the experience: a gain of 120 flies as 50 particles,
        // which share it.
        var particles = Math.Clamp(nb, 0, maxParticles);
        var inFlight = particles;
        // Without particles, no landing would finish the count, so the final value is shown at
        // once.
        ShowXp(inFlight == 0 ? 0 : nb);
        for (var i = 0; i < particles; i++)
        {
            FXGainXP.Create(Icons.Xp, clipDepart, MenuViewSprite.ParentFxXP)
                .Init(default, i, MenuViewSprite.IcoXP, AnimXpComplete, amplitude: 50, delaiDepartMin: 0.0015f, delaiDepartMax: 0.015f);
        }

        // Replaces the refresh that an earlier gain has scheduled, so that the delay counts from
        // the latest one.
        Cancel(GameController.UpdateView);
        After(5, GameController.UpdateView);

        void AnimXpComplete()
        {
            // Multiplies before the integer division: of 120 with 50 particles, the first landing
            // leaves 120 * 49 / 50 = 117, and the last leaves exactly 0.
            ShowXp(nb * --inFlight / particles);
            if (ModelJoueur.MustShowAnimePassageNiveau)
            {
                AffichageLevelUp.AfficheLevelUp();
                ModelJoueur.AnimePassageNiveauOK();
            }

            CarteDeck.ResetDoigtTuto();
        }

        // ModelJoueur.xp already holds the whole gain, so what is still flying is taken off: 500
        // with 117 to come shows 383. At 0 the header is released and the view refreshed.
        static void ShowXp(int GainXPRestant)
        {
            MenuViewSprite.Header.XpUpgrade(ModelJoueur.xp - GainXPRestant);
            if (GainXPRestant > 0) return;

            HomeHeader.CanMajXP = true;
            GameController.UpdateView();
        }
    }
}
