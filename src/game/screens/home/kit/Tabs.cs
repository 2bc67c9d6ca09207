using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>Tabs side by side on a gold line; the chosen one is gold.</summary>
public sealed class Tabs : Element
{
    private readonly List<(Image Background, Label Caption, Badge Badge)> tabs = [];

    /// <param name="onChoice">Called with the number of a tab that is clicked, unless it is the chosen one.</param>
    public Tabs(IReadOnlyList<string> titles, Action<int> onChoice, float width = Theme.ContentWidth) : base("tabs")
    {
        const float trim = 12, edge = 8;
        var step = (width - 2 * edge) / titles.Count;
        Size = new(width, Theme.TabHeight + trim);
        foreach (var (i, title) in titles.Index())
        {
            var caption = TextPresets.White(title, Theme.NameText).OnOneLine(step - 64);
            var background = new Image { Fill = Fill.Sliced, Name = "tab" }.OfSize(step - 6, Theme.TabHeight + 6);
            Add(background.At(Align.Bottom, (i + 0.5f) * step + edge - width / 2, trim - 6).With(caption).WhenClicked(() => Click(i, onChoice)));
            tabs.Add((background, caption, Badge.On(background)));
        }

        Add(new Image("frames/trim") { TakesInput = false }.OfSize(width, 16).At(Align.Bottom));
        SelectedIndex = 0;
    }

    /// <summary>Setting it tells nobody.</summary>
    public int SelectedIndex
    {
        get;
        set
        {
            field = value;
            foreach (var (i, (background, caption, _)) in tabs.Index())
            {
                background.Source = i == value ? "frames/tab-active" : "frames/tab";
                caption.In(i == value ? Palette.White : Palette.Caption).Y = i == value ? -2 : -9;
            }
        }
    }

    /// <summary>While true, clicks change nothing: an answer is awaited.</summary>
    public bool IsLocked { get; set; }

    public Badge GetBadge(int tab) => tabs[tab].Badge;

    private void Click(int tab, Action<int> onChoice)
    {
        if (IsLocked || tab == SelectedIndex) return;

        SelectedIndex = tab;
        onChoice(tab);
    }
}
