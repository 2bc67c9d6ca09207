/*
 * Sells one card, at a store price or for gems, in a slot that goes away once it is bought.
 * InitPromo keeps the offer in datas and passes its OnChange to Suivre; UpdateDatas shows or
 * shrinks the slot and writes the prices. The store button buys at once while the gems' button
 * asks first, and both ways meet in Acheter. The answer comes to CompleteAchatOffre, which frees
 * the page after a failure, or retires the offer and starts the departure.
 */
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Shop;

/// <summary>A card that the player has not found yet, from the store or for gems.</summary>
public sealed class SlotPromo_Decouverte : SlotLimite
{
    private const float colonne = 440, droite = 176;

    private readonly Image spFond = new Image { TakesInput = false }.FillParent(Bord, Bord, Bord, Bord);
    private readonly Element ParentContenu = new Element("carte").CentreSur(Align.Center, -230, 36);
    private readonly Label txtDebloqueDirek = Typo.Blanc(taille: Theme.TexteSection).Dans(colonne, 150).A(Align.Center, droite, 84);
    private readonly Etiquette txtNouveauVrob = Etiquette.Rouge("", 300).CentreSur(Align.Center, droite, 196);
    private readonly Bouton BoutonAchatDollars;
    private readonly Label TXTOR = Typo.Blanc(Textes.BaguettesOu);
    private readonly BoutonDePrix BoutonAchatGems;
    private ModelOffreDecouverteCarte? datas;

    public SlotPromo_Decouverte(int ID, float largeur) : base(ID, largeur, ItemPromo.Hauteur)
    {
        BoutonAchatDollars = new("", Teinte.Vert, ClickOnMeDollars, largeur: 330, hauteur: 112);
        BoutonAchatGems = new(ClickOnMeGems, largeur: 330, hauteur: 112) { Name = "pour des gemmes" };
        var BoutonStats = new Bouton(Textes.DecouverteStats, Teinte.Bleu, VoirLesStats, largeur: 340).CentreSur(Align.Center, droite, -56);
        var prix = new Row(24) { BoutonAchatDollars, TXTOR, BoutonAchatGems }.CentreSur(Align.Bottom, 0, 90);
        ParentSloty.Avec(spFond, ParentContenu, txtNouveauVrob, txtDebloqueDirek, BoutonStats, prix);
    }

    /// <summary>Where there is a store, the gems' button too waits for its price.</summary>
    private ModelOffreDecouverteCarte? EnVente => datas?.IsDispoAndReady() == true ? datas : null;

    /// <param name="isNew">The card is new in the game.</param>
    public void InitPromo(ModelOffreDecouverteCarte offre, ItemPromo item, bool isNew)
    {
        datas = offre;
        papa = item;
        txtDebloqueDirek.Text = isNew ? Textes.DecouverteAccroche : Textes.DecouverteDebloquer;
        txtNouveauVrob.Texte = Textes.NouvelleRecrue;
        txtNouveauVrob.Active = isNew;
        // With a card number of 0 or less, the background and the card stay as they were.
        if (offre.carte_id > 0) MajPromo(offre, isNew);
        Suivre(offre.OnChange);
    }

    public override void UpdateDatas()
    {
        if (datas is null) return;

        var hasStore = ModelPaiements.magasin_fictif;
        // Presenter returns false when the offer is off sale and starts to shrink the slot, so the
        // buttons keep their last prices on the way out. An empty price during the sale tells the
        // item HasPrix: false.
        if (!Presenter(datas.IsDispo(), hasStore ? datas.PRIX_DOLLARS : Mots.Gemmes(datas.cout_gem))) return;

        BoutonAchatDollars.Active = TXTOR.Active = hasStore;
        BoutonAchatDollars.Texte = datas.PRIX_DOLLARS;
        BoutonAchatGems.Montrer(datas.cout_gem, Icones.Gemme);
    }

    /// <summary>Asks before the gems are spent.</summary>
    public void CallPrepopup()
    {
        // The offer is held in a local, so a confirmation buys the one whose price was shown, even
        // if InitPromo has put another in datas meanwhile.
        if (datas is not { } offre) return;

        GestionFichePrepopupAchat.AfficherFichePrepopUpAchat(
            new(Mots.Carte(offre.carte_id), Mots.Fois(offre.carte_quant), Mots.Gemmes(offre.cout_gem),
                () => Acheter(offre, avecDeGems: true)),
            offre.carteDuJour);
    }

    private void MajPromo(ModelOffreDecouverteCarte offre, bool isNew)
    {
        var rarete = offre.typeCarte switch { TypeCarte.RARE => "rare", TypeCarte.COMMON => "commune", _ => "legendaire" };
        // A new rare card gives "promos/nouvelle-rare", a known common one "promos/carte-commune";
        // types other than RARE and COMMON take "legendaire".
        spFond.Source = $"promos/{(isNew ? "nouvelle" : "carte")}-{rarete}";
        ParentContenu.Vider();
        ParentContenu.Add(Lot.Carte(offre.carte_id, offre.carte_quant, large: 250).Flotter());
        ParentContenu.Rotation = 4;
    }

    private void VoirLesStats()
    {
        if (datas is { carte_id: > 0 })
            FicheInfosFruit.AfficherPopupInfoFruit(datas.carte_id, niveau: 0, delay: 0.25f, forceOnTop: true, addOverlay: true);
    }

    private void ClickOnMeDollars()
    {
        if (EnVente is { } offre) Acheter(offre, avecDeGems: false);
    }

    private void ClickOnMeGems()
    {
        if (EnVente is null) return;

        if (FichePromo.isOpened) FichePromo.CallPrepop();
        else CallPrepopup();
    }

    private void Acheter(ModelOffreDecouverteCarte offre, bool avecDeGems)
    {
        // Raised before the request goes out. Renoncer lowers it after a failure; after a success
        // DegageLoffreDansXSec waits for it to drop before its own 2.5 seconds start.
        HomeBoutiqueSprite.WaitFinAnim = true;
        ActionsBoutique.AchatDecouverte(offre, issue => CompleteAchatOffre(offre, issue), avecDeGems);
    }

    private void CompleteAchatOffre(ModelOffreDecouverteCarte offre, IssueDAchat issue)
    {
        GestionFichePrepopupAchat.CloseFiche();
        if (issue != IssueDAchat.Reussi)
        {
            Renoncer(issue);
            return;
        }

        offre.actif = false;
        HomeCombatSprite.ValidePaiement();
        // The answer may come after the slot is gone, hence the test. The offer is retired first,
        // so that this redraw reads its new state.
        if (!IsDestroyed) UpdateDatas();
        Lancer(DegageLoffreDansXSec());
    }
}
