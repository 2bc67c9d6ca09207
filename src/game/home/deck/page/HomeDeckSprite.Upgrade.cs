/*
 * Raises a card by one level and shows the result before the server has answered. Demander checks
 * copies, then flowers: it refuses, offers to buy the missing flowers with gems, or sends the
 * request and changes the models at once. UpgradeCarteComplete receives the answer and, on a
 * refusal, puts back the values that UpgradeCarte had saved. HomeHeader.CanMajXP is false from the
 * request until the experience has flown into the header or the server has refused, so the gain
 * can be counted up step by step.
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
    private const int particulesMax = 50;

    /// <param name="ValiderUpgrade">Told whether it goes ahead; not yet while flowers are on offer, never if gems are missing too.</param>
    public static void UpgradeCarteFruit(int id, Action<bool> ValiderUpgrade) => Demander(id, isChampi: false, ValiderUpgrade);

    /// <inheritdoc cref="UpgradeCarteFruit"/>
    public static void UpgradeCarteChampi(int id, Action<bool> ValiderUpgrade) => Demander(id, isChampi: true, ValiderUpgrade);

    /// <summary>The celebration is over, and the server has agreed.</summary>
    public static void OnAnimeUpgradeComplete()
    {
        CarteDeck.ResetDoigtTuto();
        GameController.UpdateView();
        MenuViewSprite.ForceMajBoutique();
        // The selection is dropped before the contents are redrawn; only a selectable card whose
        // sheet is open keeps it.
        OnDeselectCarte();
        Instance?.UpdateCartesContent();
    }

    /// <summary>The last upgrade's experience flies from there into the header.</summary>
    public static void LanceFXGainXP(Element clipDepart) => Instance?.LancerGainXpUpgrade(FromUpgradeCarte.LastXPUpgrade, clipDepart);

    private static void Demander(int id, bool isChampi, Action<bool> valider)
    {
        // The caller is answered even without a page, so it isn't left waiting for a decision.
        if (Instance is not { } deck)
        {
            valider(false);
            return;
        }

        if (ModelFruitsJoueur.GetCarteJoueur(id, isChampi) is not { a_decouvrir: false } carte)
        {
            throw new MyException(isChampi
                ? $"[PageHomeDeck] UpgradeCarteChampi({id}) chamipgnon non disponible pour ce joueur"
                : $"[PageHomeDeck] UpgradeCarteFruit({id}) fruit non disponible pour ce joueur");
        }

        var suite = Amelioration.De(carte);
        // Copies are checked before flowers, so flowers are never offered for an upgrade that
        // lacks cards. The top level also ends up here and only changes the message.
        if (!suite.AssezDeCopies)
        {
            Refuser(suite.AuSommet ? StatusUpgradeCarte.carte_niv_max : StatusUpgradeCarte.pas_assez_de_cartes, isChampi);
            valider(false);
        }
        else if (suite.FleursManquantes > 0) deck.ProposerDesFleurs(carte, suite.FleursManquantes, valider);
        else
        {
            // Sent before the three changes below, because it copies the card and the flowers as
            // the state to return to. With 12 copies at level 4 and a cost of 10, the card then
            // stands at level 5 with 2 copies, and a refusal brings back 4 and 12.
            deck.UpgradeCarte(carte, achat_droplets: false);
            carte.niv++;
            carte.carte -= suite.Copies;
            ModelJoueur.droplets -= suite.Palier.droplets;
            deck.ForceUpdateCarte(id, isChampi);
            valider(true);
        }
    }

    private static void Refuser(StatusUpgradeCarte status, bool isChampi) => AffichageInfos.AfficheMessage(
        status switch
        {
            StatusUpgradeCarte.pas_assez_de_cartes => isChampi ? Textes.CopiesChampiManquantes : Textes.CopiesFruitManquantes,
            StatusUpgradeCarte.pas_assez_de_gem => Textes.PasAssezDeGemmes,
            StatusUpgradeCarte.pas_assez_de_fleurs => Textes.PasAssezDeFleurs,
            StatusUpgradeCarte.carte_niv_max => isChampi ? Textes.ChampiNiveauMax : Textes.FruitNiveauMax,
            _ => throw new MyException($"HomeDeckSprite UpgradeCarteComplete status non géré: {status}"),
        },
        couleur: Palette.Alerte);

    private void ProposerDesFleurs(ModelFruitJoueur carte, int manque, Action<bool> valider)
    {
        // Price and means are worked out when the dialogue opens; the answer relies on these
        // values and not on the gems held at the time of the click.
        var prix = ParamsBoutique.CombienDeGemsPourDesFleurs(manque);
        var abordable = ModelJoueur.gem >= prix;
        MenuViewSprite.FicheInfosFruit?.CederLaMain(true);
        GestionFicheDialogue.AfficherFicheDialogue(
            Textes.PasAssezDeFleurs, Textes.FleursManquantes.Avec("nb", manque), $"{Typo.Nombre(prix)} {Icones.DansLeTexte(Icones.Gemme)}",
            Repondre, GestionFicheDialogue.colorBouton.vert, AutoSaut: false);

        void Repondre(bool clic)
        {
            // The sheet gets control back whatever the answer, before an upgrade starts or
            // Abandonner closes it.
            MenuViewSprite.FicheInfosFruit?.CederLaMain(false);
            if (abordable)
            {
                // Only the request is sent on this path: level, copies and flowers are not changed
                // here ahead of the answer.
                if (clic) UpgradeCarte(carte, achat_droplets: true);
                valider(clic);
            }
            else if (clic)
            {
                Abandonner(StatusUpgradeCarte.pas_assez_de_gem, carte.isChampi());
                HomeHeader.OpenBoutiqueGems();
            }
        }
    }

    /// <summary>Call it before anything is changed here: after a refusal, card and flowers are set back to what they are now.</summary>
    private void UpgradeCarte(ModelFruitJoueur carte, bool achat_droplets)
    {
        var avant = carte.Clone();
        var fleurs = ModelJoueur.droplets;
        // Holds the header's experience back until LancerGainXpUpgrade or a refusal releases it;
        // the page's OnDestroy does so too.
        HomeHeader.CanMajXP = false;
        ControllerExternalData.SendAction(new PHP_Menu_UpgradeCarte
        {
            fruit_to_upgrade = carte.id,
            type_fruit = Genre(carte.isChampi()),
            achat_droplets = achat_droplets,
            callback_empty = () => UpgradeCarteComplete(avant, fleurs),
        });
    }

    private void UpgradeCarteComplete(ModelFruitJoueur avant, int fleurs)
    {
        if (IsDestroyed) return;

        var isChampi = avant.isChampi();
        var accepte = FromUpgradeCarte.LastStatus == StatusUpgradeCarte.OK;
        if (accepte) MenuViewSprite.FicheInfosFruit?.UpgradeServerOK();
        else
        {
            // Restores the saved id, level and number of copies, in the order that MajCarte is
            // given them.
            ModelFruitsJoueur.MajCarte(avant.id, isChampi, [avant.id, avant.niv, avant.carte]);
            ModelJoueur.droplets = fleurs;
            HomeHeader.CanMajXP = true;
            Abandonner(FromUpgradeCarte.LastStatus, isChampi);
            GameController.UpdateView();
        }

        // Done for both outcomes, so the card is redrawn from the model whether the upgrade stands
        // or was undone.
        ModelFruitsJoueur.GetCarteJoueur(avant.id, isChampi)?.ForceMajModel();
        ForceUpdateCarte(avant.id, isChampi);
    }

    private void Abandonner(StatusUpgradeCarte status, bool isChampi)
    {
        MenuViewSprite.FicheInfosFruit?.RemoveInfos();
        // Cleared together, so that no later deselection brings back the card whose sheet has just
        // been closed.
        carte_fiche_actu = choisie = null;
        Refuser(status, isChampi);
    }

    private void UpdateCartesContent()
    {
        zoneDeck.ForceMajDeck();
        zoneFruit.JustUpdateContents();
        zoneChampi.JustUpdateContents();
    }

    private void LancerGainXpUpgrade(int nb, Element clipDepart)
    {
        // At most 50 particles fly, whatever the gain. With 0 or less none is created, so
        // AnimXpComplete never divides by zero, and MontrerXP(0) releases the header at once.
        var particules = Math.Clamp(nb, 0, particulesMax);
        var enVol = particules;
        MontrerXP(enVol == 0 ? 0 : nb);
        for (var i = 0; i < particules; i++)
        {
            FXGainXP.Creer(Icones.Xp, clipDepart, MenuViewSprite.ParentFxXP)
                .Init(default, i, MenuViewSprite.IcoXP, AnimXpComplete, amplitude: 50, delaiDepartMin: 0.0015f, delaiDepartMax: 0.015f);
        }

        // Restarts the five seconds instead of adding a second refresh when another gain begins in
        // the meantime.
        Cancel(GameController.UpdateView);
        After(5, GameController.UpdateView);

        void AnimXpComplete()
        {
            // Each landing lowers what is still to come. For a gain of 120 and 50 particles, the
            // first leaves 120 * 49 / 50 = 117 and the last exactly 0. Multiplying first matters:
            // 49 / 50 alone would be 0 in whole numbers.
            MontrerXP(nb * --enVol / particules);
            if (ModelJoueur.MustShowAnimePassageNiveau)
            {
                AffichageLevelUp.AfficheLevelUp();
                ModelJoueur.AnimePassageNiveauOK();
            }

            CarteDeck.ResetDoigtTuto();
        }

        static void MontrerXP(int GainXPRestant)
        {
            // The model's total is taken to include the gain already, so the part still in flight
            // is subtracted: with 1000 in the model and 117 in flight the header shows 883.
            MenuViewSprite.Header.XpUpgrade(ModelJoueur.xp - GainXPRestant);
            if (GainXPRestant > 0) return;

            HomeHeader.CanMajXP = true;
            GameController.UpdateView();
        }
    }
}
