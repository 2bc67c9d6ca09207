/*
 * Shows the two collection tabs, passes a tap to one of two callbacks, and puts a count on the tab
 * that is not selected. Selecting a tab or calling UpdateNotif recomputes both badges from the
 * new-card and upgradable counts. The last count of each tab is kept, so that a badge bounces only
 * when it appears or its count has grown.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Deck;

/// <summary>The two tabs of the collection. The one that is not chosen counts its new cards or, without any, those that can grow.</summary>
public sealed class OngletsFruitsChampis : Element
{
    private const int fruits = 0, mushrooms = 1;

    private readonly Tabs tabs;
    private readonly int[] _nbNotif = new int[2];

    public OngletsFruitsChampis(Action OnSelectFruits, Action OnSelectChampis) : base("fruits-mushrooms") =>
        Add(tabs = new(
            [Texts.Fruit, Texts.Mushrooms], tab => (tab == fruits ? OnSelectFruits : OnSelectChampis)(), Theme.PageWidth));

    public void SelectFruit() => Select(fruits);

    public void SelectChampis() => Select(mushrooms);

    public void UpdateNotif()
    {
        SetNotif(mushrooms, SharedObjects.GetChampiNew(), ModelFruitsJoueur.GetChampiUpgradable());
        SetNotif(fruits, SharedObjects.GetFruitNew(), ModelFruitsJoueur.GetFruitUpgradable());
    }

    private static void PioupApparitionPastilleNotif(Badge badge)
    {
        // The hop below starts from the current Y, so a running one is finished first; otherwise
        // repeated calls would shift the badge.
        badge.CompleteTweens();
        badge.Scale = new(1.2f);
        badge.ScaleTo(1, 0.15f, Ease.InBack);
        badge.MoveYTo(badge.Y + 5, 0.06f, Ease.OutBack).Loop(2, backAndForth: true);
    }

    private void Select(int tab)
    {
        tabs.SelectedIndex = tab;
        UpdateNotif();
    }

    private void SetNotif(int tab, int newCount, int readyCount)
    {
        var badge = tabs.GetBadge(tab);
        var count = newCount > 0 ? newCount : readyCount;
        // Read before Count and _nbNotif are overwritten. On a visible badge with 2 stored, 3
        // bounces, while 2 or 1 does not.
        var hasNews = !badge.Active || count > _nbNotif[tab];
        _nbNotif[tab] = count;
        badge.Source = newCount > 0 ? Badge.Red : Badge.Green;
        badge.Count = count > 0 && tab != tabs.SelectedIndex ? count : -1;
        if (badge.Active && hasNews) PioupApparitionPastilleNotif(badge);
    }
}
