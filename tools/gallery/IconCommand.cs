/*
 * Builds an .ico file by hand from one picture. The command has Pack draw it in each size as a
 * PNG, then write a 6-byte header, one 16-byte entry per size and the images in the same order.
 * Each entry holds its image's length and offset, so the images are encoded before any entry is
 * written.
 */
using System.CommandLine;
using Pellomar.App;
using SkiaSharp;

namespace Pellomar.Gallery;

/// <summary>Writes the icon that Windows shows for the program's file: the drawing that the window has, in the usual sizes.</summary>
internal static class IconCommand
{
    private static readonly int[] sizes = [16, 24, 32, 48, 64, 256];

    public static Command Create()
    {
        var file = new Argument<string>("FILE.ico");
        var command = new Command("icon", "write the icon of the game's program, after its drawing has changed") { file };
        command.SetAction(options => File.WriteAllBytes(options.GetValue(file)!, Pack(Pictures.Get(SceneProgram.Icon))));
        return command;
    }

    /// <summary>A list of the pictures, and then the pictures themselves.</summary>
    private static byte[] Pack(Picture picture)
    {
        const int header = 6, entry = 16;
        // BinaryWriter takes a field's width from the type: as int, either constant would fill
        // four bytes instead of two and shift all that follows.
        const short icons = 1, bitsPerPixel = 32;
        using var icon = new MemoryStream();
        using var writer = new BinaryWriter(icon);
        writer.Write((short)0);
        writer.Write(icons);
        writer.Write((short)sizes.Length);

        var images = sizes.Select(size => Draw(picture, size)).ToList();
        // The first byte after the entries: 6 + 16 * 6 = 102. Each entry moves it on by its
        // image's length.
        var place = header + entry * sizes.Length;
        for (var i = 0; i < sizes.Length; i++)
        {
            // One byte each: 256 is written as 0.
            writer.Write((byte)sizes[i]);
            writer.Write((byte)sizes[i]);
            writer.Write((short)0);
            writer.Write((short)1);
            writer.Write(bitsPerPixel);
            writer.Write(images[i].Length);
            writer.Write(place);
            place += images[i].Length;
        }

        foreach (var image in images) writer.Write(image);
        return icon.ToArray();
    }

    private static byte[] Draw(Picture picture, int size)
    {
        using var pixels = picture.ToIcon(size);
        using var image = pixels.Encode(SKEncodedImageFormat.Png, quality: 100);
        return image.ToArray();
    }
}
