/*
 * Builds the panel of one kind of tower and counts its numbers up from the level below to the
 * player's level. Prepare writes the current numbers and sets what is visible; Reveal then fades
 * the panel in and lets the tiles count one after another. Each ValueTile holds a function that
 * reads its own number from a ModelTour, so all tiles are handled alike. Prepare(false) must
 * precede Reveal, which relies on hidden parts.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Home.Battle;

/// <summary>One kind of tower in the level display: its picture, its name, and its numbers, which count up from the level below.</summary>
public sealed class TowerBlock : Element
{
    /// <summary>
    /// The number is both the key to the tower's parameters and the name of its picture, so a
    /// change here must suit both.
    /// </summary>
    public const int Base = 1, Medium = 2, Queen = 3;

    private const float width = 1000, left = 236, tileWidth = 360;

    private readonly int number;
    private readonly Image background;
    private readonly Element content = new Element("tower").FillParent();
    private readonly Label name;
    private readonly List<ValueTile> values =
    [
        new("icons/life", Texts.LifeGain, static tower => tower.pv),
        new("icons/damage", Texts.DamageGain, static tower => tower.degat),
    ];

    public TowerBlock(int number, string towerName) : base(towerName)
    {
        this.number = number;
        // Added before the size is computed, since the height depends on the number of tiles.
        if (number == Queen) values.Add(new("icons/healing", Texts.HealingGain, static tower => tower.soinseconde) { HidesZero = true });

        // Two tiles share a row, and the division rounds up: two values give 3 / 2 = 1 row, three
        // give 4 / 2 = 2.
        Size = new(width, 130 + (values.Count + 1) / 2 * Theme.RowStep);
        background = Frames.Panel(width, Height);
        name = TextPresets.Gold(towerName, Theme.SectionText).OnOneLine(720).AlignedLeft().At(Align.TopLeft, left + 8, -26);
        var image = Icons.Create($"towers/{number}", 0).OfSize(190, Height - 50).CenteredOn(Align.Left, left / 2 + 6);
        content.With(image, name);
        foreach (var (index, value) in values.Index())
        {
            // The remainder picks the column and the quotient the row: indexes 0 and 1 stand at x
            // 416 and 788, and index 2 is back at 416, one row lower.
            var x = left + tileWidth / 2 + index % 2 * (tileWidth + 12);
            content.Add(value.CenteredOn(Align.TopLeft, x, -158 - index / 2 * Theme.RowStep));
        }

        this.With(background, content);
    }

    /// <summary>Writes the numbers of the player's level, all visible at once or all hidden until <see cref="Reveal"/>.</summary>
    public void Prepare(bool visible)
    {
        var tower = ParamsJeu.GetModelTourByNum(number, ModelJoueur.niveau);
        // The tiles are listed as well as their container, because Reveal fades each of them in by
        // itself.
        foreach (var part in (Element[])[background, content, name, .. values])
        {
            part.KillTweens();
            part.Look.Alpha = visible ? 1 : 0;
        }

        foreach (var value in values) value.Show(tower);
    }

    public IEnumerator<Wait> Reveal()
    {
        var before = ParamsJeu.GetModelTourByNum(number, ModelJoueur.niveau - 1);
        var after = ParamsJeu.GetModelTourByNum(number, ModelJoueur.niveau);
        background.FadeAllTo(1, 0.25f);
        content.FadeAllTo(1, 0.35f).After(number == Queen ? 0 : 0.25f);
        name.FadeAllTo(1, 0.25f).After(0.25f);
        yield return Wait.For(0.35f);

        foreach (var value in values)
        {
            value.FadeAllTo(1, 0.25f);
            // Passes on each frame's wait, so the next tile appears only when this one has
            // finished counting.
            foreach (var step in value.CountUp(before, after)) yield return step;
        }
    }

    private sealed class ValueTile : Element
    {
        private const float sharePerStep = 0.08f;

        private readonly Func<ModelTour, int> read;
        private readonly Tile tile;
        private readonly Label gain = TextPresets.Gain(size: Theme.NameText).OnOneLine(120).AlignedRight().At(Align.Right, -22, -15);

        public ValueTile(string icon, string title, Func<ModelTour, int> read) : base(title)
        {
            this.read = read;
            tile = new(icon, title, width: tileWidth);
            this.With(tile.With(gain));
        }

        public bool HidesZero { get; init; }

        public void Show(ModelTour tower)
        {
            // A bounce cut off midway would leave the tile squashed, so its tweens end before the
            // scale is reset.
            tile.KillTweens();
            tile.Scale = Vector2.One;
            tile.Value.Text = TextPresets.Number(read(tower));
            gain.Text = "";
        }

        /// <summary>
        /// Adds 8% of the difference each frame and stops exactly on the new number. From 200 to
        /// 250 the step is about 4, so 12 frames reach 248 and the 13th is capped at 250. With no
        /// difference the body still runs once, and the number is written before the bounce.
        /// </summary>
        public IEnumerable<Wait> CountUp(ModelTour before, ModelTour after)
        {
            var start = read(before);
            var difference = read(after) - start;
            var count = 0f;
            do
            {
                count = Math.Min(count + difference * sharePerStep, difference);
                tile.Value.Text = TextPresets.Number((int)(start + count));
                gain.Text = HidesZero && (int)count <= 0 ? "" : $"+{TextPresets.Number((int)count)}";
                yield return Wait.Frame;
            }
            while (count < difference);

            Bounce();
        }

        private void Bounce()
        {
            tile.ScaleTo(new Vector2(0.9f, 1.025f), 0.095f, Ease.OutBack);
            tile.ScaleTo(new Vector2(1.05f, 0.9f), 0.105f, Ease.OutBack).After(0.075f);
            // Starts as the second scaling ends, at 0.075 + 0.105 = 0.18, and brings the tile back
            // to normal size.
            tile.ScaleTo(1, 0.115f, Ease.OutBack).After(0.18f);
        }
    }
}
