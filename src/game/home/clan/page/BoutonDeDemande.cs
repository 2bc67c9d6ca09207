using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Clan;

/// <summary>"Ask for cards": grey with the time left, or beating. At the weekend, when mushrooms may be asked for, it blinks.</summary>
public sealed class BoutonDeDemande : Bouton
{
    private const float clignement = 0.15f;

    private ModelJoueurClub? moi;
    private int resteMontre = -1;

    public BoutonDeDemande(Action auClic, float largeur, float hauteur)
        : base(Textes.DemanderDesCartes, Teinte.Or, auClic, largeur, hauteur) => Add(new Minuteur());

    /// <param name="membre">Null until the clan's members have come.</param>
    public void Suivre(ModelJoueurClub? membre)
    {
        moi = membre;
        Actualiser();
    }

    private void Actualiser()
    {
        if (moi is null) return;

        var reste = Math.Max(0, ModelPrincipal.GetTempsRestantTo(moi.demande_fruit_heure_next));
        if (reste != resteMontre)
        {
            resteMontre = reste;
            Detail = reste > 0 ? CompteARebours.Duree(reste) : "";
            Clic.vibre = reste == 0;
        }

        var rouge = ModelInfoClub.mode_weekend && (int)(Time.Now / clignement) % 2 == 1;
        var teinte = reste > 0 ? Teinte.Gris : rouge ? Teinte.Rouge : Teinte.Or;
        if (teinte != Teinte) Teinte = teinte;
    }

    private sealed class Minuteur : Component<BoutonDeDemande>
    {
        protected override void OnUpdate() => Owner.Actualiser();
    }
}
