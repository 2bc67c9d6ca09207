/*
 * Sells a royal pot for gems, following its offer and buying through a sheet as the flowers do, by
 * the slot's ID.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Shop;

/// <summary>A royal pot, for gems.</summary>
public sealed class Slot_Pots : SlotDEtagere
{
    private readonly Pot_Visu pot = new Pot_Visu(310).A(Align.Bottom, 0, -24);
    private ModelOffrePot? datas;

    public Slot_Pots(int ID) : base(ID) => Niche.Add(pot);

    public void InitDatas(ModelOffrePot offre)
    {
        datas = offre;
        Suivre(offre.OnChange);
    }

    public override void UpdateDatas()
    {
        if (datas is null) return;

        Titre.Text = Mots.Pot(datas.typePot);
        // A kind that is not royal leaves the pot as it was, while the title and the price still
        // change.
        pot.ActivePot(datas.typePot);
        monBouton.Montrer(datas.gems, Icones.Gemme, abordable: datas.gems <= ModelJoueur.gem);
    }

    protected override void ClickOnMe()
    {
        // The local keeps the title's offer and the sheet's the same for the whole click.
        if (datas is not { } offre) return;

        GestionFichePrepopupAchat.AfficherFichePrepopUpAchat(
            new(Titre.Text, Mots.Fois(offre.gems), monBouton.Texte, Acheter), offre);

        void Acheter() => ActionsBoutique.AchatPot(ID, GestionFichePrepopupAchat.RetourAchatCompleted);
    }
}
