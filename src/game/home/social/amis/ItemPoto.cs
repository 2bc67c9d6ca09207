/*
 * Shows one friend and opens that friend's profile on a click. GestionFicheAmis reuses the row for
 * other friends through MajItem, so a photo that loads late has to be matched against the current
 * data.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Social;

/// <summary>A friend's row, with a picture where another row has its rank.</summary>
public sealed class ItemPoto : LigneDeListe
{
    private const string ImageAmiNoId = "emotes/bleue-peace";

    private readonly Image FondPhoto = Icones.Creer(ImageAmiNoId, 84);

    private ModelAmi? data;

    public ItemPoto()
    {
        Rang = 0;
        this.Avec(FondPhoto.CentreSur(Align.Left, 62, 3)).Cliquable(AfficherProfil);
    }

    public void MajItem(ModelAmi ami)
    {
        // The former friend is released only when the row changes hands, not when the same one is
        // refreshed.
        if (data != ami) data?.Dispose();
        data = ami;
        Coupes.Valeur = ami.coupe;
        Fagnon.UpdateFagnon(ami.club_logo_fond, ami.club_logo_icone);
        Montrer(ami.nom, ami.club_nom);
        FondPhoto.Source = ImageAmiNoId;
        ami.LoadImage(photo =>
        {
            // Drops a photo that arrives after the row has passed to another friend or been
            // destroyed; a null one leaves the default picture.
            if (photo is not null && data == ami && !IsDestroyed) FondPhoto.Picture = Picture.Of($"ami {ami.id_fb}", photo);
        });
    }

    private void AfficherProfil()
    {
        if (data is { } ami)
            GestionFicheAmis.CloseFiche(() => GestionFicheJoueur.AfficherFicheJoueur(new() { no_joueur = ami.no_joueur }, resultat: null, ami));
    }
}
