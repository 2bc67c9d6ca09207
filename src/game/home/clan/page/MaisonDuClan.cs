using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Clan;

/// <summary>A clan's house on the hills, and some of its fruits, where the page would have nothing but sky.</summary>
internal sealed class MaisonDuClan : Element
{
    public const float Hauteur = 440;

    /// <summary>From back to front.</summary>
    private static readonly (int Fruit, float X, float Sol, bool VersLaGauche)[] habitants =
    [
        (FruitNom.Mamanraisin, -366, 106, false),
        (FruitNom.PamplemousseShadock, 276, 72, true),
        (FruitNom.Figuecollante, -232, 34, false),
        (FruitNom.Pechecerfvolant, 420, 32, true),
    ];

    public MaisonDuClan() : base("maison")
    {
        this.De(Theme.LargeurPage, Hauteur).Avec(new Image("clan/maison") { TakesInput = false }.De(490, 343).A(Align.Bottom, 20, 88));
        Add(new FadeOnEnable { Duration = 0.3f, Delay = 0 });
        Add(new Peuplement());
    }

    public static IEnumerable<string> Images => habitants.SelectMany(static habitant => Figurant.Images(habitant.Fruit));

    // They come when the page is first looked at, and one a frame: all at once would take too long.
    private sealed class Peuplement : Component
    {
        private int venus;

        protected override void OnUpdate()
        {
            var (fruit, x, sol, versLaGauche) = habitants[venus++];
            Owner.Add(new Figurant(fruit, 0.85f, versLaGauche).A(Align.Bottom, x, sol));
            Enabled = venus < habitants.Length;
        }
    }
}
