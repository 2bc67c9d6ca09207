using Pellomar.Game.Flow;
using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;

namespace Pellomar.Trials;

/// <summary>The first start: the terms, both lessons, a pot and an upgrade, with a finger that shows the way.</summary>
public static class FirstSteps
{
    public static void Play(Newcomer she)
    {
        AcceptTheTerms(she);
        Learn(she, "lesson-1");
        OpenTheFirstPot(she);
        TryTheLockedPages(she);

        she.Clicks("play");
        Learn(she, "lesson-2");
        UpgradeACard(she);
    }

    private static void AcceptTheTerms(Newcomer she)
    {
        she.Stage.Scenes.Load(GameScenes.Start);
        she.WaitsFor(() => PopUpCGU.instance is not null).Sees("terms", after: 1);
        she.Clicks(Texts.TermsOfUse).Sees("terms-in-the-browser").Clicks(Texts.WebPageClose);
        she.Clicks(Texts.TermsAccept, then: 0).Sees("loading");
    }

    private static void Learn(Newcomer she, string lesson)
    {
        HashSet<string> read = [];
        she.WaitsFor(() => Newcomer.IsInMatch);
        while (!PartieController.Stop)
        {
            she.Fights(until: () => Teaching() is { } news && !read.Contains(news));
            if (Teaching() is { } words && read.Add(words)) she.Sees($"{lesson}-step-{read.Count}", after: 1.5f);
        }

        she.Sees($"{lesson}-won", after: 3.5f).LeavesTheField($"{lesson}-rewards");
    }

    /// <summary>What the lesson is telling her: a page, or the queen's words.</summary>
    private static string? Teaching() =>
        TutoPopUp.OpenPage != TutoPopUp.Page.None ? $"{TutoPopUp.OpenPage}"
        : TutoMyrtilleParlante.Speech ?? (MyrtilleBordure.open ? MyrtilleBordure.Texte : null);

    private static void OpenTheFirstPot(Newcomer she)
    {
        she.Sees("first-home", after: 3).FollowsTheFinger();
        she.Sees("first-pot-flowers", after: 3).Taps().Waits(2).Taps().Sees("first-pot-card", after: 3);
        she.Harvests("first-pot-summary");
    }

    private static void TryTheLockedPages(Newcomer she)
    {
        she.GoesTo(AbsPageHomeSprite.Boutique).Sees("shop-locked");
        she.GoesTo(AbsPageHomeSprite.Clan).Sees("clan-locked");
        she.GoesTo(AbsPageHomeSprite.Island).Sees("island-of-a-beginner");
        she.GoesTo(AbsPageHomeSprite.Battle);
    }

    private static void UpgradeACard(Newcomer she)
    {
        she.Waits(3).FollowsTheFinger().Sees("first-cards", after: 2);
        she.FollowsTheFinger().Sees("first-card-chosen", after: 1.5f);
        she.FollowsTheFinger().Sees("first-card-sheet", after: 1.5f);
        she.FollowsTheFinger().Sees("first-upgrade", after: 7).Clicks(Texts.Close, then: 4);
        she.Clicks($"nav {AbsPageHomeSprite.Battle}").Sees("second-arena", after: 2.2f);
        she.Sees("second-arena-cards", after: 6).Clicks("close-road");
    }
}
