using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Clan;

/// <summary>A clan's house on the hills, and some of its fruits, where the page would have nothing but sky.</summary>
internal sealed class ClanHouse : Element
{
    public const float FixedHeight = 440;

    /// <summary>From back to front.</summary>
    private static readonly (int Fruit, float X, float Ground, bool FacesLeft)[] inhabitants =
    [
        (FruitNom.Mamanraisin, -366, 106, false),
        (FruitNom.PamplemousseShadock, 276, 72, true),
        (FruitNom.Figuecollante, -232, 34, false),
        (FruitNom.Pechecerfvolant, 420, 32, true),
    ];

    public ClanHouse() : base("house")
    {
        this.OfSize(Theme.PageWidth, FixedHeight).With(new Image("clan/house") { TakesInput = false }.OfSize(490, 343).At(Align.Bottom, 20, 88));
        Add(new FadeOnEnable { Duration = 0.3f, Delay = 0 });
        Add(new InhabitantSpawner());
    }

    public static IEnumerable<string> Images => inhabitants.SelectMany(static inhabitant => IdleFighter.Images(inhabitant.Fruit));

    // They come when the page is first looked at, and one a frame: all at once would take too long.
    private sealed class InhabitantSpawner : Component
    {
        private int arrived;

        protected override void OnUpdate()
        {
            var (fruit, x, ground, facesLeft) = inhabitants[arrived++];
            Owner.Add(new IdleFighter(fruit, 0.85f, facesLeft).At(Align.Bottom, x, ground));
            Enabled = arrived < inhabitants.Length;
        }
    }
}
