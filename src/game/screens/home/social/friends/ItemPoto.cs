/*
 * Shows one friend in a row that MajItem can refill for another. The default picture stands until
 * LoadImage brings a photo, and a click closes the friends' sheet for the profile.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Social;

/// <summary>A friend's row, with a picture where another row has its rank.</summary>
public sealed class ItemPoto : ListRow
{
    private const string ImageAmiNoId = "emotes/blue-peace";

    private readonly Image FondPhoto = Icons.Create(ImageAmiNoId, 84);

    private ModelAmi? data;

    public ItemPoto()
    {
        Rank = 0;
        this.With(FondPhoto.CenteredOn(Align.Left, 62, 3)).WhenClicked(ShowProfile);
    }

    public void MajItem(ModelAmi ami)
    {
        // The row disposes of the friend it showed before, but not when it is given the same one
        // again.
        if (data != ami) data?.Dispose();
        data = ami;
        Cups.Value = ami.coupe;
        Fagnon.UpdateFagnon(ami.club_logo_fond, ami.club_logo_icone);
        Show(ami.nom, ami.club_nom);
        FondPhoto.Source = ImageAmiNoId;
        ami.LoadImage(photo =>
        {
            // A photo can arrive after the row has passed to another friend, so it is used only if
            // its friend is still shown.
            if (photo is not null && data == ami && !IsDestroyed) FondPhoto.Picture = Picture.Of($"ami {ami.id_fb}", photo);
        });
    }

    private void ShowProfile()
    {
        if (data is { } friend)
            GestionFicheAmis.CloseFiche(() =>
                GestionFicheJoueur.AfficherFicheJoueur(new() { no_joueur = friend.no_joueur }, ami: friend));
    }
}
