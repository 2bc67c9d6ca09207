using Pellomar.Game.Util;
using SkiaSharp;

namespace Pellomar.Game.Models;

public sealed class ModelAmi
{
    private SocialPortrait? amiFB;
    private Action<SKImage?>? onCompleteLoadImage;

    public int no_joueur { get; init; }
    public string? nom { get; init; }
    public int coupe { get; init; }
    public int club_no { get; init; }
    public string? club_nom { get; init; }
    public int club_logo_fond { get; init; }
    public int club_logo_icone { get; init; }

    /// <summary>The friend's id on the social network; shorter than 6 characters when there is no link.</summary>
    public string? id_fb { get; init; }

    public static ModelAmi FromDictionary(JsonMap dico)
    {
        var (background, icon) = dico.GetLogo("club_logo");
        return new()
        {
            no_joueur = dico.GetInt("no_joueur"),
            nom = dico.GetString("nom"),
            coupe = dico.GetInt("coupe"),
            club_no = dico.GetInt("club_no"),
            club_nom = dico.GetString("club_nom"),
            club_logo_fond = background,
            club_logo_icone = icon,
            id_fb = dico.GetString("id_fb"),
        };
    }

    /// <summary>Calls back with the friend's picture, or with none. A second call takes the place of one still waiting.</summary>
    public void LoadImage(Action<SKImage?>? onComplete)
    {
        onCompleteLoadImage = onComplete;
        if (id_fb is not { Length: >= 6 }) ImageLoaded(null);
        else if (amiFB is not null) amiFB.LoadImage(ImageLoaded);
        else if (SocialPortrait.FindUser is { } search) search(id_fb, AmiFBLoaded);
        else ImageLoaded(null);
    }

    /// <summary>Releases the picture: the row that showed the friend is gone.</summary>
    public void Dispose()
    {
        amiFB?.Dispose();
        amiFB = null;
    }

    private void AmiFBLoaded(SocialPortrait? ami)
    {
        amiFB = ami;
        if (ami is null) ImageLoaded(null);
        else if (onCompleteLoadImage is not null) ami.LoadImage(ImageLoaded);
    }

    private void ImageLoaded(SKImage? tex)
    {
        Completion.Take(ref onCompleteLoadImage)?.Invoke(tex);
    }
}
