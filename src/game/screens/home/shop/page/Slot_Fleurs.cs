/*
 * Sells a pack of flowers for gems from a shelf niche. InitDatas stores the offer and follows its
 * changes, UpdateDatas writes the title, amount and price, and a click opens the confirmation
 * sheet, whose Buy action orders by the slot's ID.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Shop;

/// <summary>A pack of flowers, for gems.</summary>
public sealed class Slot_Fleurs : ShelfSlot
{
    private readonly Label TextNombreFleurs = TextPresets.Gold(size: Theme.SectionText);
    private ModelOffreFleur? datas;

    /// <summary>
    /// Pictures are numbered from 1 and slots from 0, so slot 0 asks for picture 1.
    /// </summary>
    public Slot_Fleurs(int ID) : base(ID) => AddPile(HomeBoutiqueSprite.helperDroplets(ID + 1), Palette.MauveHalo, TextNombreFleurs);

    public void InitDatas(ModelOffreFleur offre)
    {
        datas = offre;
        Follow(offre.OnChange);
    }

    public override void UpdateDatas()
    {
        if (datas is null) return;

        Titre.Text = Wording.Pick(ModelTexte.Store_FlowersOffers, ID);
        TextNombreFleurs.Text = TextPresets.Number(datas.droplets);
        monBouton.Show(datas.gems, Icons.Gem, affordable: datas.gems <= ModelJoueur.gem);
    }

    protected override void ClickOnMe()
    {
        if (datas is null) return;

        // Turned off before the sheet opens and back on only by its ActionClose, so the two must
        // stay paired.
        HomeHeader.CanMajFleurs = false;
        GestionFichePrepopupAchat.AfficherFichePrepopUpAchat(
            new(Titre.Text, TextPresets.Times(datas.droplets), monBouton.Text, Buy, ActionClose: static () => HomeHeader.CanMajFleurs = true),
            datas, ID);

        void Buy() => ActionsBoutique.AchatFleur(ID, GestionFichePrepopupAchat.RetourAchatCompleted);
    }
}
