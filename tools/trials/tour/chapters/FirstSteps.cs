/*
 * Leads a new account through its start in a fixed order: terms, first lesson, pot, locked pages,
 * second lesson, upgrade. Each method takes over on the screen where the one before it stopped,
 * and the chained calls on the shared Newcomer do the clicking, waiting and naming of pictures.
 * Learn serves both lessons and asks Teaching for the words on the screen, to tell when there is
 * something new to picture.
 */
using Pellomar.Game.Flow;
using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;

namespace Pellomar.Trials;

/// <summary>The first start: the terms, both lessons, a pot and an upgrade, with a finger that shows the way.</summary>
public static class FirstSteps
{
    public static void Play(Newcomer user)
    {
        AcceptTheTerms(user);
        Learn(user, "lesson-1");
        OpenTheFirstPot(user);
        TryTheLockedPages(user);

        user.Clicks("play");
        Learn(user, "lesson-2");
        UpgradeACard(user);
    }

    private static void AcceptTheTerms(Newcomer user)
    {
        user.Stage.Scenes.Load(GameScenes.Start);
        user.WaitsFor(() => PopUpCGU.instance is not null).Sees("terms", after: 1);
        user.Clicks(Texts.TermsOfUse).Sees("terms-in-the-browser").Clicks(Texts.WebPageClose);
        user.Clicks(Texts.TermsAccept, then: 0).Sees("loading");
    }

    private static void Learn(Newcomer user, string lesson)
    {
        // Holds the words already pictured, so that words which stay up or come back neither end
        // the fighting nor get a second picture.
        HashSet<string> read = [];
        user.WaitsFor(() => Newcomer.IsInMatch);
        while (!PartieController.Stop)
        {
            user.Fights(until: () => Teaching() is { } news && !read.Contains(news));
            // Add comes before the name is built, so the first words of lesson-1 give
            // lesson-1-step-1. Teaching is asked again because the words may be gone, or known,
            // once Fights returns.
            if (Teaching() is { } words && read.Add(words)) user.Sees($"{lesson}-step-{read.Count}", after: 1.5f);
        }

        user.Sees($"{lesson}-won", after: 3.5f).LeavesTheField($"{lesson}-rewards");
    }

    /// <summary>What the lesson is telling the player: a page, or the queen's words.</summary>
    private static string? Teaching() =>
        TutoPopUp.OpenPage != TutoPopUp.Page.None ? $"{TutoPopUp.OpenPage}"
        : TutoMyrtilleParlante.Speech ?? (MyrtilleBordure.open ? MyrtilleBordure.Text : null);

    private static void OpenTheFirstPot(Newcomer user)
    {
        user.Sees("first-home", after: 3).FollowsTheFinger();
        user.Sees("first-pot-flowers", after: 3).Taps().Waits(2).Taps().Sees("first-pot-card", after: 3);
        user.Harvests("first-pot-summary");
    }

    private static void TryTheLockedPages(Newcomer user)
    {
        user.GoesTo(AbsPageHomeSprite.Boutique).Sees("shop-locked");
        user.GoesTo(AbsPageHomeSprite.Clan).Sees("clan-locked");
        user.GoesTo(AbsPageHomeSprite.Island).Sees("island-of-a-beginner");
        // Ends on the battle page, since Play clicks "play" next.
        user.GoesTo(AbsPageHomeSprite.Battle);
    }

    private static void UpgradeACard(Newcomer user)
    {
        user.Waits(3).FollowsTheFinger().Sees("first-cards", after: 2);
        user.FollowsTheFinger().Sees("first-card-chosen", after: 1.5f);
        user.FollowsTheFinger().Sees("first-card-sheet", after: 1.5f);
        user.FollowsTheFinger().Sees("first-upgrade", after: 7).Clicks(Texts.Close, then: 4);
        user.Clicks($"nav {AbsPageHomeSprite.Battle}").Sees("second-arena", after: 2.2f);
        user.Sees("second-arena-cards", after: 6).Clicks("close-road");
    }
}
