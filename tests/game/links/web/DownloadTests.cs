/*
 * Checks where downloaded pictures are kept, when a kept one is used again, and how failed or
 * withdrawn downloads end. The constructor puts Site in place of the network; it counts the
 * requests and refuses the first ones, as many as failures says. The tests tell a cached picture
 * from a fetched one by whether that count has moved.
 */
using System.Net;
using Pellomar.Game.Models;
using Pellomar.Game.Web;
using SkiaSharp;

namespace Pellomar.Tests.Game.Links.Web;

public sealed class DownloadTests : WithServer
{
    private const string site = "https://images.example/";

    private int requests;
    private int failures;

    public DownloadTests() => Loaders.CreateHandler = () => new Site(this);

    /// <summary>
    /// The picture's name becomes a folder and its version the file name, with no_version where
    /// none is given. An address that holds "..", even behind the question mark, or that lacks a
    /// proper file name has no place and gives null.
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
    public void Each_file_has_its_place_inside_the_cache_or_none(string address, string? place) => Assert.Equal(
        place is null ? null : Path.GetFullPath(Path.Combine(ParamServeur.DataPath, place)), CachePlace.Of(site + address)?.filePath);

    [Fact]
    public void A_kept_file_serves_until_it_is_old_damaged_or_of_another_version()
    {
        Assert.Equal([1, 1, 2], [Load("pic_E12.png"), Load("pic_E12.png"), Load("pic_E13.png")]);
        // Versions of one picture share a folder, and storing version 13 has removed version 12.
        Assert.False(File.Exists(CachePlace.Of(site + "pic_E12.png")!.filePath));

        // The damaged file costs a third request instead of being handed out, and plain.png, not
        // seen before, costs the fourth.
        File.WriteAllText(CachePlace.Of(site + "pic_E13.png")!.filePath, "no picture");
        Assert.Equal([3, 4], [Load("pic_E13.png"), Load("plain.png")]);

        // After 299 hours the kept file still serves; one hour more makes it old.
        WaitFor(299 * 3600);
        Assert.Equal(4, Load("plain.png"));
        WaitFor(3600);
        Assert.Equal(5, Load("plain.png"));

        // Returns the running total of requests, so an unchanged number means that the picture
        // came from the disk. The width of 8 proves that it could also be decoded.
        int Load(string name)
        {
            Download? file = null;
            WWWLoader.Load(site + name, received => file = received, save_to_disk: true, for_texture: true);
            WaitASecond();
            Assert.Equal(8, file?.Texture?.Width);
            return requests;
        }
    }

    /// <summary>
    /// Three failures leave the fourth try to succeed with the real width of 8. After a fourth
    /// failure there is no fifth request, and a picture one pixel wide arrives instead of null.
    /// </summary>
    [Theory]
    [InlineData(3, 8)]
    [InlineData(4, 1)]
    public void A_picture_is_tried_four_times_and_then_comes_as_one_pixel(int failedTries, int width)
    {
        failures = failedTries;
        SKImage? image = null;
        new ImagesLoader(5).AddToLoad(site + "a.png", received => image = received);
        WaitASecond();

        Assert.Equal((4, width), (requests, image?.Width));
    }

    [Fact]
    public void A_batch_tells_its_progress_and_leaves_out_what_was_taken_back()
    {
        List<string> done = [];
        var file = new ImageLoader(() => done.Add("all"), progress => done.Add($"{progress * 100:0}"));
        // Kept in a variable because Remove has to be given the same delegate; a second lambda
        // with the same text would not be equal to it.
        Action<SKImage> takenBack = _ => done.Add("taken back");
        file.AddToLoad(site + "a.png", _ => done.Add("a"));
        file.AddToLoad(site + "b.png", takenBack);
        file.AddToLoad(site + "c.png", _ => done.Add("c"));
        file.Remove(takenBack);
        WaitASecond();

        // The withdrawn picture does not count in the total, so the first of the remaining two
        // makes 50. Progress comes before the picture's own callback, and 100 is told once more
        // before the end.
        Assert.Equal("50 a 100 c 100 all", string.Join(' ', done));
    }

    private sealed class Site(DownloadTests test) : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            using var image = new SKBitmap(8, 8);
            using var png = image.Encode(SKEncodedImageFormat.Png, 100);
            // Counts first and compares then: with failures at 3, requests 1 to 3 fail and the
            // fourth succeeds. The body is a good picture either way, so the status alone marks
            // the failure.
            var status = ++test.requests <= test.failures ? HttpStatusCode.BadGateway : HttpStatusCode.OK;
            return Task.FromResult(new HttpResponseMessage(status) { Content = new ByteArrayContent(png.ToArray()) });
        }
    }
}
