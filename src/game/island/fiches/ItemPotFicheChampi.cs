/*
 * Draws one greenhouse slot as a card, and lends its store tint and price text to the training
 * card. Montrer looks up the pot's state by position and sets frame, drawing, text and button from
 * it in one switch. The button runs the same action in all states, so whoever supplies it must
 * tell ordering, opening, repairing and buying apart.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Models;

namespace Pellomar.Game.Island;

/// <summary>One place of the greenhouse.</summary>
internal sealed class ItemPotFicheChampi : Image
{
    private const float largeur = 440;

    private readonly Label legende = Typo.Brun().SurUneLigne(largeur - 40).CentreSur(Align.Top, 0, -44);
    private readonly Image halo = Cadres.Halo(340).A(Align.Center, 0, 30);
    private readonly Image ParentPot = Icones.Creer("pots/08", 220).A(Align.Center, 0, 36);
    private readonly Image vide = Icones.Creer("", 170).A(Align.Center, 0, 10);
    private readonly Label Temps = Typo.Brun(taille: Theme.TexteSection).SurUneLigne(largeur - 40).CentreSur(Align.Bottom, 0, 74);
    private readonly Bouton BoutonAchat;

    public ItemPotFicheChampi(Action agir) : base(Cadres.LigneCreme, "place")
    {
        Fill = Fill.Sliced;
        Size = new(largeur, 470);
        BoutonAchat = new Bouton("", Teinte.Or, agir, largeur - 48).CentreSur(Align.Bottom, 0, 72);
        this.Avec(halo, Cadres.Planche(largeur - 72, 44).CentreSur(Align.Center, 0, -80), ParentPot, vide, legende, Temps, BoutonAchat);
    }

    /// <summary>Grey where there is no store: whoever presses it is told so.</summary>
    public static Teinte StoreTint => ModelPaiements.magasin_fictif ? Teinte.Vert : Teinte.Gris;

    /// <summary>The store's price; "Buy" where there is none.</summary>
    public static string PrixEnMagasin(ModelOffreGems? offre) => offre is { prix.Length: > 0 } ? offre.prix : Textes.AcheterUnePlace;

    public void Montrer(IACSlotPot slot)
    {
        // The last arm takes any state not named above it and shows a locked place with the
        // store's price, or the general text if the offer is null or has no price.
        var etat = IACFermeAuxChampis.GetEtatPot(slot.position);
        (Source, vide.Source, legende.Text, BoutonAchat.Teinte, BoutonAchat.Texte) = etat switch
        {
            EtatPotChampi.COMMANDABLE => (Cadres.LigneCreme, "ile/terreau", Textes.PlaceLibre, Teinte.Or, Textes.CommanderUnPot),
            EtatPotChampi.EN_COURS => ("cadres/ligne-champi", "", Textes.PlaceQuiPousse, Teinte.Gris, ""),
            EtatPotChampi.OUVRABLE => (Cadres.LigneOr, "", Textes.PlacePrete, Teinte.Bleu, Textes.Ouvrir),
            EtatPotChampi.CASSE => (Cadres.LigneCreme, "ile/tessons", Textes.PlaceCassee,
                Piments.Teinte(IACFermeAuxChampis.CoutAchatPot, baguettes: 0),
                $"{Textes.Reparer} {Piments.Prix(IACFermeAuxChampis.CoutAchatPot)}"),
            _ => ("cadres/creux-creme", Icones.Cadenas, Textes.PlaceEnPlus, StoreTint, PrixEnMagasin(ModelPaiements.OffreIACSlotFerme)),
        };
        // The pot and the other drawing share the middle of the card, so just one of them is
        // active: the pot while it grows or waits to be opened, the drawing for a free, broken or
        // locked place.
        ParentPot.Active = etat is EtatPotChampi.EN_COURS or EtatPotChampi.OUVRABLE;
        vide.Active = !ParentPot.Active;
        // Halo and vibration go together and mark only a pot that can be opened.
        halo.Active = BoutonAchat.Clic.vibre = etat == EtatPotChampi.OUVRABLE;
        BoutonAchat.Active = etat != EtatPotChampi.EN_COURS;
        // The end of the countdown calls the sheet's static method, not this card. Other states
        // overwrite the label, which may still hold an earlier countdown.
        if (etat == EtatPotChampi.EN_COURS) Temps.Decompter(slot.echeance, fin: Fiche_Champis_Pots.RefaireCaPropre);
        else Temps.Figer("");
    }
}
