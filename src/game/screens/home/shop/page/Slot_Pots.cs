/*
 * Sells a pot for gems: UpdateDatas shows the pot of the offer's type with its price, and a click
 * asks for confirmation before Buy orders by the slot's ID.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Shop;

/// <summary>A royal pot, for gems.</summary>
public sealed class Slot_Pots : ShelfSlot
{
    private readonly Pot_Visu pot = new Pot_Visu(310).At(Align.Bottom, 0, -24);
    private ModelOffrePot? datas;

    /// <summary>
    /// The pot goes straight into the niche instead of through AddPile, so it has neither halo nor
    /// amount label.
    /// </summary>
    public Slot_Pots(int ID) : base(ID) => Niche.Add(pot);

    public void InitDatas(ModelOffrePot offre)
    {
        datas = offre;
        Follow(offre.OnChange);
    }

    public override void UpdateDatas()
    {
        if (datas is null) return;

        Titre.Text = Wording.Pot(datas.typePot);
        pot.ActivePot(datas.typePot);
        monBouton.Show(datas.gems, Icons.Gem, affordable: datas.gems <= ModelJoueur.gem);
    }

    protected override void ClickOnMe()
    {
        if (datas is not { } offer) return;

        GestionFichePrepopupAchat.AfficherFichePrepopUpAchat(
            new(Titre.Text, TextPresets.Times(offer.gems), monBouton.Text, Buy), offer);

        void Buy() => ActionsBoutique.AchatPot(ID, GestionFichePrepopupAchat.RetourAchatCompleted);
    }
}
