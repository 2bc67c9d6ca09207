/*
 * Shows a signed nectar amount that starts at scale zero, then grows, rises and fades once its
 * private component starts, and destroys itself.
 */
using System.Globalization;

namespace Pellomar.Game.Looks;

/// <summary>A drop of nectar rises: what a card has cost, or what has been won.</summary>
public sealed class UneGoutteNectar : SceneObject
{
    private const float duration = 1.3f;

    public UneGoutteNectar(int nectar, float size) : base("drop")
    {
        Scale = new(0);
        Add(new Sprite("ui/nectar-drop"));
        // Zero takes the minus sign too: 3 gives "+3", -3 gives "-3", 0 gives "-0".
        Add(new Label(nectar.ToString("+0;-0;-0", CultureInfo.InvariantCulture), 44));
        Add(new SortGroup { Order = DrawOrder.Words, IsTopLevel = true });
        Add(new FlyAway(size));
    }

    private sealed class FlyAway(float size) : Component
    {
        protected override void OnStart()
        {
            Owner.ScaleTo(size, 0.25f, Ease.OutBack);
            Owner.MoveYTo(Owner.Y + 0.6f, duration, Ease.OutQuad);
            // Fading starts at 1.0 s, so it ends with the rise at 1.3 s.
            Owner.FadeAllTo(0, 0.3f).After(duration - 0.3f).Then(Owner.Destroy);
        }
    }
}
