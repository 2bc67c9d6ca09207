/*
 * Describes one user of the social network and fetches the portrait on demand. FromObject reads
 * the fields from a reply, and FromErreurFB stands for a user who could not be read. LoadImage
 * goes through an ImagesLoader shared by all users, and OnImageLoaded keeps the picture and tells
 * whoever asked last.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Util;
using SkiaSharp;

namespace Pellomar.Game.Web;

/// <summary>A user of the social network. The picture is loaded when it is first asked for.</summary>
public sealed class AmiFB : SocialPortrait
{
    private const int maxLoads = 5;

    private static ImagesLoader? _imagesLoader;
    private Action<SKImage?>? onCompleteLoading;
    private SKImage? texture;

    /// <summary>The user could not be read.</summary>
    public bool isError { get; private init; }
    public required string idfb { get; init; }
    public string nom { get; private init; } = "";
    public string sexe { get; private init; } = "male";
    public string? url_image { get; private init; }
    public bool invitable { get; private init; }

    public static AmiFB FromObject(JsonMap datas, bool invitable = false) => new()
    {
        idfb = datas.GetString("id") ?? "",
        nom = Texte.ToNom($"{datas.GetString("first_name")} {datas.GetString("last_name")}"),
        sexe = datas.GetString("gender") ?? "male",
        url_image = datas.GetStringS(null, "picture", "data", "url"),
        invitable = invitable,
    };

    /// <summary>
    /// url_image stays null here, so LoadImage answers null at once and starts no download.
    /// </summary>
    public static AmiFB FromErreurFB(string id) => new() { idfb = id, isError = true };

    /// <summary>
    /// A picture already held, or a missing address, is answered within the call; otherwise the
    /// answer comes later. A second call before then replaces the first callback, which is not
    /// called.
    /// </summary>
    public override void LoadImage(Action<SKImage?> OnLoaded)
    {
        if (texture is not null || string.IsNullOrEmpty(url_image))
        {
            OnLoaded(texture);
            return;
        }

        onCompleteLoading = OnLoaded;
        _imagesLoader ??= new(maxLoads);
        // Delegates to the same method of the same object are equal, so this drops the user's
        // earlier request and the picture is not delivered twice.
        _imagesLoader.Remove(OnImageLoaded);
        _imagesLoader.AddToLoad(url_image, OnImageLoaded);
    }

    public override void Dispose()
    {
        // Removal comes first, so a download still under way cannot put a picture back after the
        // disposal.
        _imagesLoader?.Remove(OnImageLoaded);
        onCompleteLoading = null;
        texture = null;
    }

    internal static void Forget() => _imagesLoader = null;

    private void OnImageLoaded(SKImage image)
    {
        texture = image;
        Completion.Take(ref onCompleteLoading)?.Invoke(image);
    }
}
