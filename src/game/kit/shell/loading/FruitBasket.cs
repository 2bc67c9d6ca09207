/*
 * Assembles the basket and makes its fruit, mushroom and lemon hop. A nested component runs a
 * countdown that sends up a random piece, while a press sends up the piece nearest the pointer,
 * with a sound. Both ways end in the same jump, on the list of pieces gathered once in the
 * constructor.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Shell;

/// <summary>The basket of the loading screen: its fruit hop by themselves, and when they are touched.</summary>
public sealed class FruitBasket : Element
{
    private static readonly string[] fruits = ["banana", "pineapple", "pear", "strawberry", "blueberry", "apple", "orange"];
    private static readonly string[] otherParts = ["mushroom", "lemon"];

    private readonly SceneObject[] jumpers;

    public FruitBasket() : base("basket")
    {
        var basket = Drawing.Assemble("loading/basket", ["handle", .. fruits, "wicker", "ribbon", .. otherParts]);
        jumpers = [.. basket.Children.Where(part => fruits.Contains(part.Name) || otherParts.Contains(part.Name))];
        Size = new(1000, 926);
        Pivot = Align.Bottom;
        basket.Y = 463;
        Add(basket);
        Add(new Hopping());
    }

    private void Jump(SceneObject fruit)
    {
        // Ends a hop still under way, so that the position read next is the resting place and not
        // a point in mid-air, where the fruit would then land.
        fruit.CompleteTweens();
        var (place, height) = (fruit.Position, VisualRandom.Between(0.6f, 1.1f));
        new Sequence(fruit)
            .Add(fruit.ScaleTo(new Vector2(1.12f, 0.84f), 0.1f, Ease.OutQuad))
            .Add(fruit.ScaleTo(new Vector2(0.93f, 1.1f), 0.12f, Ease.OutQuad))
            .Together(fruit.JumpTo(place, height, 0.5f))
            .Add(fruit.ScaleTo(new Vector2(1.1f, 0.88f), 0.08f))
            .Add(fruit.ScaleTo(1, 0.16f, Ease.OutBack))
            .Start();
    }

    private SceneObject GetFruitUnderPointer()
    {
        // The jumpers are children of one drawing, so the first one's parent gives the space for
        // them all.
        var point = jumpers[0].Parent!.FromScreen(Input.Pointer.Position);
        // The distance has no limit: a press on the wicker still moves the closest piece.
        return jumpers.MinBy(fruit => Vector2.DistanceSquared(fruit.Position + new Vector2(0, 0.9f), point))!;
    }

    private sealed class Hopping : Component<FruitBasket>
    {
        private float next = 0.4f;

        protected override void OnUpdate()
        {
            if ((next -= Time.UnscaledDelta) > 0) return;

            next = VisualRandom.Between(0.35f, 0.9f);
            Owner.Jump(VisualRandom.Pick(Owner.jumpers));
        }

        protected override void OnPointerDown()
        {
            var fruit = Owner.GetFruitUnderPointer();
            Owner.Jump(fruit);
            SoundManager.CallSound(_IDSon.Pouf1);
        }
    }
}
