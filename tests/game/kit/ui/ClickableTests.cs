/*
 * Checks a Clickable inside a canvas image: how its listeners are called, which finger may press
 * it, and its beating. The constructor centres the image on (540, 960) and adds a listener that
 * records the button's ID, so each accepted click leaves a 7 in the list.
 */
using Pellomar.Game.Ui;

namespace Pellomar.Tests.Game.Kit.Ui;

public sealed class ClickableTests : IDisposable
{
    private readonly Stage stage = new();
    private readonly Clickable button = new() { ID = 7 };
    private readonly List<int> clicks = [];

    public ClickableTests()
    {
        button.AddClickListener(clicks.Add);
        stage.Add(new Canvas { new Image { Size = new(200, 100), Contents = { button } } });
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Each_listener_is_called_once_even_the_one_that_leaves()
    {
        void Leave()
        {
            clicks.Add(1);
            button.RemoveClickListener(Leave);
        }

        button.AddClickListener(Leave);
        // Adding Leave again has no effect. It runs before the ID listener although it was added
        // later, then is gone: 1 and 7, then 7.
        button.AddClickListener(Leave);
        stage.Click(540, 960).Click(540, 960);
        Assert.Equal([1, 7, 7], clicks);
    }

    [Fact]
    public void A_second_finger_presses_nothing()
    {
        // The first finger goes down outside the button and stays down, so the second one is
        // ignored.
        stage.MovePointer(540, 200).Press();
        Input.Press(new(540, 960), id: 1);
        stage.Step();
        Input.Release(new(540, 960), id: 1);
        stage.Advance(0.1f);
        Assert.Empty(clicks);
        Assert.Equal(Vector2.One, button.Owner.Scale);
    }

    [Fact]
    public void A_button_beats_while_it_can_be_clicked()
    {
        button.vibre = true;
        stage.Advance(0.78f);
        Assert.Equal(1.02f, button.Owner.Scale.X, 0.005f);

        // Disabling must also end the beat and bring the scale back to exactly 1.
        button.clickable = false;
        stage.Advance(0.5f).Click(540, 960).Advance(0.4f);
        Assert.Equal(Vector2.One, button.Owner.Scale);
        Assert.Empty(clicks);
    }
}
