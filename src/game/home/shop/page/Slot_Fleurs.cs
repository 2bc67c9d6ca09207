/*
 * Sells a pack of flowers for gems. InitDatas follows the offer, whose changes come back through
 * UpdateDatas, and a click opens a sheet that buys by the slot's ID.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Shop;

/// <summary>A pack of flowers, for gems.</summary>
public sealed class Slot_Fleurs : SlotDEtagere
{
    private readonly Label TextNombreFleurs = Typo.Or(taille: Theme.TexteSection);
    private ModelOffreFleur? datas;

    /// <summary>
    /// IDs count from 0 and pictures from 1, so the three slots take pictures 1 to 3.
    /// </summary>
    public Slot_Fleurs(int ID) : base(ID) => Poser(HomeBoutiqueSprite.helperDroplets(ID + 1), Palette.HaloMauve, TextNombreFleurs);

    public void InitDatas(ModelOffreFleur offre)
    {
        datas = offre;
        Suivre(offre.OnChange);
    }

    public override void UpdateDatas()
    {
        if (datas is null) return;

        Titre.Text = Mots.Dans(ModelTexte.Store_FlowersOffers, ID);
        TextNombreFleurs.Text = Typo.Nombre(datas.droplets);
        monBouton.Montrer(datas.gems, Icones.Gemme, abordable: datas.gems <= ModelJoueur.gem);
    }

    protected override void ClickOnMe()
    {
        if (datas is null) return;

        // Lowered before the sheet opens, and raised again by the sheet's ActionClose.
        HomeHeader.CanMajFleurs = false;
        GestionFichePrepopupAchat.AfficherFichePrepopUpAchat(
            new(Titre.Text, Mots.Fois(datas.droplets), monBouton.Texte, Acheter, ActionClose: static () => HomeHeader.CanMajFleurs = true),
            datas, ID);

        void Acheter() => ActionsBoutique.AchatFleur(ID, GestionFichePrepopupAchat.RetourAchatCompleted);
    }
}
