using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Trials;

/// <summary>
/// Closes whatever is open until the battle page is there, and then checks that the home still obeys.
/// </summary>
public sealed class Keeper(Stage stage)
{
    /// <summary>Seconds of the game.</summary>
    private const float timeout = 90, longestMatch = 420;

    private const int turnsUp = 10;

    private int turns;

    /// <summary>By caption or name, the foremost first.</summary>
    private static string[] WaysOut =>
    [
        Texts.WebPageClose, Texts.Cancel, Texts.Close, "close", "close-road",
        "icon-close", "exit", $"nav {AbsPageHomeSprite.Battle}",
    ];

    private static bool IsAtRest => Newcomer.IsHome && MenuViewSprite.PageActu == AbsPageHomeSprite.Battle && MyClickRaycaster.IsOpen
        && !HomeNavigation.CantCLickonItem && !HomeNavigation.isHidden && !HomeHeader.isHidden && Abs_Fiche.NbPopUps == 0 && Time.Scale == 1;

    /// <returns>What is in the way; null when all is well.</returns>
    public string? GetHome()
    {
        // What was asked before may still open something, so the trial gets more than one chance.
        for (var tries = 0; tries < 3; tries++)
        {
            if (!CloseAll()) return $"the home cannot be got back to: {VisibleTexts}";
            if (Obeys()) return null;
        }

        return $"the home does not obey, with {ModelJoueur.gem} gems and {ModelJoueur.droplets} flowers: {VisibleTexts}";
    }

    private string VisibleTexts => string.Join(" | ", stage.ReadTexts().Where(text => text != ""));

    private bool CloseAll()
    {
        var (start, lastAway) = (Time.UnscaledNow, Time.UnscaledNow);
        while (!IsAtRest)
        {
            // A match takes its time, and so do the pots of a large pack.
            if (MatchLauncher.HasPartieEnCours || AnimationOuverturePot.IsInProgress) lastAway = Time.UnscaledNow;
            if (Time.UnscaledNow > Math.Min(lastAway + timeout, start + longestMatch)) return false;

            TryAWayOut();
        }

        return true;
    }

    private void TryAWayOut()
    {
        if (NativeDialogs.Current is not null) stage.Press(Key.Back).Advance(0.5f);
        if (Array.Exists(WaysOut, Click) && IsAtRest) return;

        // A tap goes on with a pot or closes a bubble; the player's own challenge, which locks the bar, is somewhere in the chat.
        stage.ClickBeside().MovePointer(Screen.Width / 2, Screen.Height / 2);
        Input.Scroll(new(0, turns++ % turnsUp == 0 ? -300 : 3));
        stage.Advance(0.4f);
    }

    /// <summary>
    /// The pages follow a swipe and the bar; a button of the page opens its sheet, which closes again; no counter is frozen.
    /// </summary>
    private bool Obeys()
    {
        Log.Write($"[keeper] {Time.UnscaledNow:0.00} tries the home");
        stage.ClickBeside().Drag(Screen.Size * new Vector2(0.15f, 0.6f), Screen.Size * new Vector2(0.85f, 0.6f)).Advance(1);
        return MenuViewSprite.PageActu == AbsPageHomeSprite.Deck
            && Click($"nav {AbsPageHomeSprite.Battle}") && Click("bonus") && GestionFichePots.isOpened && Click("close") && IsAtRest
            && Shows("gems", ModelJoueur.gem) && Shows("flowers", ModelJoueur.droplets);
    }

    private bool Shows(string counter, int amount) => stage.ReadTexts(stage.FindVisible(counter)).Contains(TextPresets.Number(amount));

    private bool Click(string name)
    {
        if (stage.FindReachable(name) is not { } button) return false;

        Log.Write($"[keeper] {Time.UnscaledNow:0.00} clicks {name}");
        stage.Click(button, thenWait: 1);
        return true;
    }
}
