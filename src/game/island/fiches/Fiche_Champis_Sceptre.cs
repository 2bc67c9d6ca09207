/*
 * Shows the camp's price, duration and training slots. Ecrire adds items for slots it has not
 * drawn yet and gives each item its slot, in order. A tap goes to Toucher, which reads the slot's
 * state at that moment and harvests, sells the slot or offers cards to train. Each answer passes
 * through Conclure, and Recolte then announces a successful harvest.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using static Pellomar.Game.Params.ParamsIleAuxChampis;

namespace Pellomar.Game.Island;

/// <summary>The training camp: a card goes in, copies of it come out.</summary>
public sealed class Fiche_Champis_Sceptre : FicheAPlaces<Fiche_Champis_Sceptre>
{
    private readonly Tuile prix = new("icones/entrainement", Textes.PrixDeLEntrainement);
    private readonly Tuile duree = new(Icones.Horloge, Textes.DureeDeLEntrainement);
    private readonly Grid camp = new(columns: 3, Theme.Ecart);
    private readonly List<ItemEntrainement> places = [];

    public Fiche_Champis_Sceptre() : base(Textes.CampDEntrainement) =>
        parentChoix.Avec(Typo.Brun(Textes.CampTexte).Paragraphe(), camp, new Row(Theme.Ecart) { prix, duree });

    public static void AfficherFicheChampisSceptres() => Ouvrir();

    protected override void Ecrire()
    {
        prix.Valeur.Text = Piments.Prix(IACCampEntrainement.CoutEntrainement, IACCampEntrainement.CoutEntrainementBaguette);
        duree.Valeur.Text = CompteARebours.Duree(Regles.Entrainement.duree_entrainement);
        // Skip leaves out the slots that already have an item, so a refresh adds items only when
        // the camp has gained slots.
        foreach (var slot in IACCampEntrainement.Slots.Skip(places.Count))
        {
            places.Add(new(() => Toucher(slot.position), Rafraichir));
            camp.Add(places[^1]);
        }

        foreach (var (item, slot) in places.Zip(IACCampEntrainement.Slots)) item.Montrer(slot);
    }

    private void Toucher(int place)
    {
        switch (IACCampEntrainement.GetEtatSlot(place))
        {
            case EtatSlotEntrainement.PRET:
                ActionsEntrainement.Collecter(place, Recolte);
                break;
            case EtatSlotEntrainement.PAYANT:
                // The result is not read: a message appears only if there is no offer to sell, and
                // any other end just refreshes.
                ActionsEntrainement.AchatSlot(_ => Conclure(ModelPaiements.OffreIACSlotTrain is null ? Textes.PasEnVente : null));
                break;
            default:
                Choisir(Textes.ChoisisUnEleve, carte => IleEntrainement.Accepte(carte.typeCarte), Entrainer);
                break;
        }

        void Entrainer(ModelFruitJoueur carte) =>
            ActionsEntrainement.StartTraining(carte.modelFruit!, place, retour => Conclure(RefusDeLIle.De(retour)));
    }

    private void Recolte(ResultatCollecter retour)
    {
        Conclure(RefusDeLIle.De(retour));
        if (IsDestroyed || retour != ResultatCollecter.OK) return;

        // The harvest's details are not in retour but in FromServicesIAC, which gives the fruit
        // and the number of copies.
        var nom = ModelFruitsJoueur.GetFruitJoueur(FromServicesIAC.collecte_entranement_no_fruit)?.nom;
        AffichageInfos.AfficheMessage(Textes.CopiesRecues.Avec("nom", nom).Avec("nb", FromServicesIAC.collecte_entranement_nb_cartes));
        SoundManager.CallSound(_IDSon.OuvertureCartePot);
        MenuViewSprite.ForceMajCartes();
        MenuViewSprite.MajNotifs();
    }
}
