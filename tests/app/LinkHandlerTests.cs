using Pellomar.App;

namespace Pellomar.Tests.App;

public sealed class LinkHandlerTests
{
    /// <summary>Each system has its own quotes, in which a path may hold whatever it likes.</summary>
    [Theory]
    [InlineData("/opt/pellomar", "/opt/pellomar")]
    [InlineData("/my games/pellomar", "\"/my games/pellomar\"")]
    [InlineData("/100%/pellomar", "/100%%/pellomar")]
    [InlineData("/a\"b$c\\d`e/pellomar", "\"/a\\\\\"b\\\\$c\\\\\\\\d\\\\`e/pellomar\"")]
    public void A_desktop_entry_starts_the_game_wherever_it_lies(string path, string quoted) =>
        Assert.Contains($"\nExec={quoted} -- %u\n", LinkHandler.DesktopEntry([path], icon: "/icon.png"), StringComparison.Ordinal);

    /// <summary>There, quotes would belong to the path, and so would a second percent sign.</summary>
    [Fact]
    public void A_desktop_entry_finds_the_icon_wherever_it_lies() =>
        Assert.Contains("\nIcon=/my 100%/a\\\\b.png\n", LinkHandler.DesktopEntry(["/game"], @"/my 100%/a\b.png"), StringComparison.Ordinal);

    [Fact]
    public void The_icon_is_a_drawing_of_the_game() => Assert.True(Pictures.Exists(SceneProgram.Icon));

    [Fact]
    public void A_command_on_Windows_starts_the_game_wherever_it_lies() => Assert.Equal(
        """
        "C:\My %%games\pellomar.exe" "--data-dir" "D:\\" -- "%1"
        """,
        LinkHandler.WindowsCommand([@"C:\My %games\pellomar.exe", "--data-dir", @"D:\"]));
}
