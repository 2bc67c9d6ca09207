/*
 * Checks where downloaded files are kept, when a kept copy serves again, and how picture loads
 * retry, report progress and drop callbacks. The constructor puts Site in place of the network, so
 * the loaders' requests end there and are counted in demandes. That count tells a download from a
 * copy read from disk.
 */
using System.Net;
using Pellomar.Game.Models;
using Pellomar.Game.Web;
using SkiaSharp;

namespace Pellomar.Tests.Game.Web;

public sealed class TelechargementTests : AvecServeur
{
    private const string site = "https://images.example/";

    private int demandes;
    private int pannes;

    public TelechargementTests() => Loaders.CreerHandler = () => new Site(this);

    /// <summary>
    /// The version, taken from the query or from the _E suffix, becomes the file name. An empty
    /// name or a step upwards gives no place at all.
    /// </summary>
    [Theory]
    [InlineData("a/b/pic.png?version=3", "a/b/pic/version3.png")]
    [InlineData("a/b/pic_E12.png", "a/b/pic/12.png")]
    [InlineData("a/b/pic.png", "a/b/pic/no_version.png")]
    [InlineData("a/pic.png?/../../x", null)]
    [InlineData("a/pic?..", null)]
    [InlineData("a/b/", null)]
    [InlineData("a/.png", null)]
    [InlineData("=../pic.png", null)]
    public void Each_file_has_its_place_inside_the_cache_or_none(string adresse, string? place) => Assert.Equal(
        place is null ? null : Path.GetFullPath(Path.Combine(ParamServeur.DataPath, place)), PlaceEnCache.De(site + adresse)?.filePath);

    [Fact]
    public void A_kept_file_serves_until_it_is_old_damaged_or_of_another_version()
    {
        // These are request counts: the second 1 means that the kept copy served. Fetching E13
        // then also removes the file of E12.
        Assert.Equal([1, 1, 2], [Charger("pic_E12.png"), Charger("pic_E12.png"), Charger("pic_E13.png")]);
        Assert.False(File.Exists(PlaceEnCache.De(site + "pic_E12.png")!.filePath));

        File.WriteAllText(PlaceEnCache.De(site + "pic_E13.png")!.filePath, "no picture");
        Assert.Equal([3, 4], [Charger("pic_E13.png"), Charger("plain.png")]);

        // After 299 hours the copy still serves; one more hour makes 300 and forces request 5.
        Attendre(299 * 3600);
        Assert.Equal(4, Charger("plain.png"));
        Attendre(3600);
        Assert.Equal(5, Charger("plain.png"));

        int Charger(string nom)
        {
            Telechargement? fichier = null;
            WWWLoader.Load(site + nom, recu => fichier = recu, save_to_disk: true, for_texture: true);
            Patienter();
            Assert.Equal(8, fichier?.Texture?.Width);
            return demandes;
        }
    }

    [Theory]
    [InlineData(3, 8)]
    [InlineData(4, 1)]
    public void A_picture_is_tried_four_times_and_then_comes_as_one_pixel(int echecs, int largeur)
    {
        // Three failures leave the fourth try to bring the 8 pixel picture; a fourth failure ends
        // the tries.
        pannes = echecs;
        SKImage? image = null;
        new ImagesLoader(5).AddToLoad(site + "a.png", recue => image = recue);
        Patienter();

        Assert.Equal((4, largeur), (demandes, image?.Width));
    }

    [Fact]
    public void A_batch_tells_its_progress_and_leaves_out_what_was_taken_back()
    {
        List<string> faits = [];
        var file = new ImageLoader(() => faits.Add("all"), part => faits.Add($"{part * 100:0}"));
        Action<SKImage> repris = _ => faits.Add("taken back");
        file.AddToLoad(site + "a.png", _ => faits.Add("a"));
        file.AddToLoad(site + "b.png", repris);
        file.AddToLoad(site + "c.png", _ => faits.Add("c"));
        // Two of three pictures remain, so each is worth 50, and the progress is told before the
        // picture's own callback.
        file.Remove(repris);
        Patienter();

        Assert.Equal("50 a 100 c 100 all", string.Join(' ', faits));
    }

    private sealed class Site(TelechargementTests test) : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            using var image = new SKBitmap(8, 8);
            using var png = image.Encode(SKEncodedImageFormat.Png, 100);
            // The count rises before it is compared, so pannes = 3 fails requests 1 to 3 and
            // serves the fourth.
            var status = ++test.demandes <= test.pannes ? HttpStatusCode.BadGateway : HttpStatusCode.OK;
            return Task.FromResult(new HttpResponseMessage(status) { Content = new ByteArrayContent(png.ToArray()) });
        }
    }
}
