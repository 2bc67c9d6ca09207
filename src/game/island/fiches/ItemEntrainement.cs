/*
 * Draws one training slot as a card on which a press anywhere runs the same action as its button.
 * The constructor builds the parts once, and Montrer then fits them to a slot, so one card can be
 * shown again in another state. The state is looked up by the slot's position, while the fruit and
 * the deadline come from the slot itself. During training the label counts down and calls termine
 * at the end.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Models;

namespace Pellomar.Game.Island;

/// <summary>One place of the training camp. All of it is one button.</summary>
internal sealed class ItemEntrainement : Image
{
    private const float largeur = 288;

    private readonly Label legende = Typo.Brun(taille: 30).SurUneLigne(largeur - 28).CentreSur(Align.Top, 0, -42);
    private readonly FaceDeCarte face = new FaceDeCarte { AvecCout = false }.A(Align.Center, 0, 26);
    private readonly Image signe = Icones.Creer("", 96);
    private readonly Label temps = Typo.Brun(taille: Theme.TexteNom).SurUneLigne(largeur - 28).CentreSur(Align.Bottom, 0, 70);
    private readonly Bouton bouton;
    private readonly Action termine;

    /// <param name="termine">Told when its time is over.</param>
    public ItemEntrainement(Action toucher, Action termine) : base(Cadres.LigneCreme, "place")
    {
        this.termine = termine;
        Fill = Fill.Sliced;
        Size = new(largeur, 470);
        bouton = new Bouton("", Teinte.Or, toucher, largeur - 32).CentreSur(Align.Bottom, 0, 68);
        this.Avec(legende, face.Avec(signe), temps, bouton).Cliquable(toucher);
    }

    public void Montrer(IACSlotEntrainement slot)
    {
        var etat = IACCampEntrainement.GetEtatSlot(slot.position);
        (Source, signe.Source, legende.Text, bouton.Teinte, bouton.Texte) = etat switch
        {
            EtatSlotEntrainement.COMMANDABLE => (Cadres.LigneCreme, "ui/icone-plus", Textes.PlaceLibre,
                Piments.Teinte(IACCampEntrainement.CoutEntrainement, IACCampEntrainement.CoutEntrainementBaguette), Textes.Entrainer),
            EtatSlotEntrainement.EN_COURS => (Cadres.LigneMoi, "", Textes.PlaceALEntrainement, Teinte.Gris, ""),
            EtatSlotEntrainement.PRET => (Cadres.LigneOr, "", Textes.PlacePrete, Teinte.Bleu, Textes.RecolterLesCopies),
            _ => ("cadres/creux-creme", Icones.Cadenas, Textes.PlaceEnPlus, ItemPotFicheChampi.StoreTint,
                ItemPotFicheChampi.PrixEnMagasin(ModelPaiements.OffreIACSlotTrain)),
        };
        // A fruit number below 1 means an empty place: the sign from the switch above then lies on
        // an emptied face. With a fruit, its card takes over, at level 0 if the player has no
        // record of it.
        signe.Active = slot.no_fruit < 1;
        if (signe.Active) face.Vider("ile/place-vide");
        else face.Montrer(slot.no_fruit, isChampi: false, ModelFruitsJoueur.GetFruitJoueur(slot.no_fruit)?.niv ?? 0);

        // Only the button goes away during training; the card around it keeps its own click.
        bouton.Active = etat != EtatSlotEntrainement.EN_COURS;
        bouton.Clic.vibre = etat == EtatSlotEntrainement.PRET;
        // The other states must overwrite the label too, as the same card may have shown a
        // countdown before.
        if (etat == EtatSlotEntrainement.EN_COURS) temps.Decompter(slot.echeance, fin: termine);
        else temps.Figer("");
    }
}
