/*
 * Compares the fighters' motions as still poses, one fighter to a row and one moment to a column.
 * Moments and Tricks choose the fighters and the list of moments, and Show puts them under a
 * camera with a Pages component. Pages watches the clock, and whenever the page number changes it
 * destroys the old page and builds the next six rows. Each pose is a rig of its own with an
 * animator that stands still.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Looks;
using Pellomar.Game.Units;

namespace Pellomar.Gallery.Scenes;

/// <summary>Moments of the fighters' motions side by side: standing, walking, striking. Every two seconds, six other fighters.</summary>
public static class Filmstrips
{
    private const int rows = 6;

    private static readonly (string? State, float At)[] moments =
    [
        (AnimationStates.Idle, 0), (AnimationStates.Idle, 0.5f),
        (AnimationStates.Walk, 0), (AnimationStates.Walk, 0.25f), (AnimationStates.Walk, 0.5f), (AnimationStates.Walk, 0.75f),
        (AnimationStates.Strike, 0.15f), (AnimationStates.Strike, 0.34f), (AnimationStates.Strike, 0.5f),
        (AnimationStates.Strike, 0.6f), (AnimationStates.Strike, 0.8f),
    ];

    /// <summary>Eleven moments of a gesture that only some fighters have: without a state, the last of a fighter's own is shown.</summary>
    private static readonly (string? State, float At)[] tricks = [.. Enumerable.Range(0, 11).Select(static i => ((string?)null, i / 10f))];

    public static SceneObject Moments() => Show(Game.Units.Fruits.Kinds, moments);

    /// <summary>
    /// Leaves out fighters without clips of their own, because a null state makes Add take the last
    /// of OwnClips, which would throw on an empty list.
    /// </summary>
    public static SceneObject Tricks() => Show([.. Game.Units.Fruits.Kinds.Where(static entry => entry.OwnClips.Count > 0)], tricks);

    private static SceneObject Show(IReadOnlyList<FruitKind> fighters, (string?, float)[] moments)
    {
        ViewFactory.IsEnabled = true;
        return new("strips")
        {
            new Camera { ViewHeight = 7.68f / Screen.Aspect, Background = new(0xff9fd7b0) },
            new Pages(fighters, moments),
        };
    }

    private sealed class Pages(IReadOnlyList<FruitKind> fighters, (string? State, float At)[] moments) : Component
    {
        private SceneObject? page;
        /// <summary>
        /// Starts at -1, which no page number equals, so the first update builds a page.
        /// </summary>
        private int shown = -1;

        protected override void OnUpdate()
        {
            // Changes every two seconds and starts over after the last page. The count of pages is
            // rounded up: 13 fighters give (13 + 5) / 6 = 3 pages, the last with a single row.
            var now = (int)(Time.Now / 2) % ((fighters.Count + rows - 1) / rows);
            if (now == shown) return;

            shown = now;
            page?.Destroy();
            // A fresh page object holds all the rows, so destroying it removes them together at
            // the next change.
            Owner.Add(page = new("page"));
            foreach (var (row, entry) in fighters.Skip(now * rows).Take(rows).Index()) Add(entry, row);
        }

        private void Add(FruitKind entry, int row)
        {
            var looks = Appearance.Of(entry.Num);
            ViewFactory.Animate(entry, looks);
            // Shares the visible width of 7.68 among the moments; eleven of them get about 0.7
            // each.
            var cell = 7.68f / moments.Length;
            foreach (var (column, (state, at)) in moments.Index())
            {
                var puppet = new Rig($"fruits/{entry.Num:00}");
                // With a speed of 0 the pose holds at the moment given to Restart, and with a
                // blend of 0 it is not mixed with another one.
                var animator = new Animator(entry.Clips) { PartsRoot = puppet, Blend = 0, Speed = 0 };
                var stand = new SceneObject("fighter")
                {
                    Position = new((column + 0.5f) * cell - 7.68f / 2, 3.84f / Screen.Aspect - (row + 1) * 1.24f / Screen.Aspect),
                    Scale = new(cell / 2.9f),
                    Contents = { puppet, animator, new SortGroup() },
                };
                page!.Add(stand);
                // Called once the stand is on the page. A null state falls back on the last of the
                // fighter's own clips.
                animator.Restart(state ?? entry.OwnClips[^1].Name, at);
            }
        }
    }
}
