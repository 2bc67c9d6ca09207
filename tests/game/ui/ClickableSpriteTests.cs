/*
 * Checks how sprites, buttons and a text field answer the pointer, through the world that
 * SousLePointeur builds. A Journal sprite of 4 by 2 units lies at the centre and writes down the
 * callbacks it receives, so a test moves the simulated pointer and compares the lines. Gates,
 * padding and blockers belong to MyClickRaycaster and are shared through the type, which is why
 * the base class sets them again for a new test.
 */
using Pellomar.Game.Ui;

namespace Pellomar.Tests.Game.Ui;

public sealed class ClickableSpriteTests : SousLePointeur
{
    private sealed class Journal : ClickableSprite
    {
        public List<string> Lignes { get; } = [];

        protected override void OnPointerEnter() => Lignes.Add("enter");
        protected override void OnPointerExit() => Lignes.Add("exit");
        protected override void OnPointerDown() => Lignes.Add("down");
        protected override void OnPointerUp() => Lignes.Add("up");
        protected override void OnPointerClick() => Lignes.Add("click");
    }

    private readonly Journal journal = new();

    public ClickableSpriteTests() => Ajouter(journal, new(4, 2));

    [Theory]
    [InlineData(19, true)]
    [InlineData(21, false)]
    public void A_click_ends_near_where_it_began(float pixels, bool clic)
    {
        // The limit lies between 19 and 21 pixels. Both releases are still well inside the sprite,
        // which reaches 200 pixels to either side, so only the distance from the press decides.
        Stage.MovePointer(540, 960).Press().MovePointer(540 + pixels, 960).Release();
        Assert.Equal(clic, journal.Lignes.Contains("click"));
        Assert.Equal(["enter", "down", "up"], journal.Lignes.Take(3));
    }

    [Fact]
    public void A_press_that_slides_in_is_no_click_even_where_the_last_one_began()
    {
        Stage.Click(540, 960);
        // The press at 1200 is 240 pixels from the centre and so outside the sprite, which ends at
        // 100. The release falls exactly where the first click was pressed, so a press position
        // left over from that click would wrongly count here.
        Stage.MovePointer(540, 1200).Press().MovePointer(540, 960).Release();
        Assert.Single(journal.Lignes, "click");
    }

    [Fact]
    public void Leaving_is_told_a_few_frames_later_and_a_closed_gate_is_a_leaving()
    {
        Stage.MovePointer(540, 960).MovePointer(540, 1500);
        // One frame outside is not enough for the exit; it has come once another 0.1 s has passed.
        Assert.Equal(["enter"], journal.Lignes);
        Stage.Advance(0.1f);
        Assert.Equal(["enter", "exit"], journal.Lignes);

        Stage.MovePointer(540, 960).Press();
        MyClickRaycaster.EnabledOverlay = false;
        Stage.Release().Advance(0.1f);
        // The range skips the first enter and exit. A gate closed during a press gives an exit in
        // place of up and click.
        Assert.Equal(["enter", "down", "exit"], journal.Lignes[2..]);
    }

    [Fact]
    public void Input_comes_back_when_all_who_blocked_it_have_let_go()
    {
        var (fiche, animation) = (Stage.Add(new SceneObject("fiche")), Stage.Add(new SceneObject("animation")));
        MyClickRaycaster.Bloquer(fiche);
        MyClickRaycaster.Bloquer(animation);
        MyClickRaycaster.Debloquer(fiche);
        Stage.Click(540, 960);
        Assert.Empty(journal.Lignes);

        // There is no Debloquer for this one: destroying the object that blocks counts as letting
        // go.
        animation.DestroyNow();
        Stage.Click(540, 960);
        Assert.Contains("click", journal.Lignes);
    }

    [Fact]
    public void What_blocks_the_ray_silences_what_lies_behind()
    {
        var devant = new Journal();
        // The smaller z is nearer the camera. Without BlockRaycast both sprites get the click, so
        // the journal behind still hears it.
        Ajouter(devant, new(2), z: -1);
        Stage.Click(540, 960);
        Assert.Contains("click", journal.Lignes);

        devant.BlockRaycast = true;
        Stage.Click(540, 960);
        // The sprite behind loses the pointer although it has not moved, and is told so with an
        // exit.
        Assert.Equal("exit", journal.Lignes[^1]);
        Assert.Equal(2, devant.Lignes.Count(ligne => ligne == "click"));
    }

    [Fact]
    public void Under_the_header_and_the_bar_nothing_is_pressed()
    {
        var ailleurs = 0;
        void Compter() => ailleurs++;
        MyClickRaycaster.OnClickAnywhere.AddListener(Compter);
        // The pointer is 960 pixels from the top and from the bottom alike, so a band of 970
        // covers it. Neither the sprite nor the listener for clicks anywhere may hear the click.
        MyClickRaycaster.SetPadding(0, 970);
        Stage.Click(540, 960);
        Assert.Equal((0, 0), (journal.Lignes.Count, ailleurs));

        MyClickRaycaster.IgnorePadding = true;
        Stage.Click(540, 960);
        // The listener is removed before the assertion, so that a failure does not leave it on the
        // shared event.
        MyClickRaycaster.OnClickAnywhere.RemoveListener(Compter);
        // Four lines are enter, down, up and click.
        Assert.Equal((4, 1), (journal.Lignes.Count, ailleurs));
    }

    [Fact]
    public void A_held_button_repeats_ever_faster_until_it_is_disabled()
    {
        var fois = new List<float>();
        var bouton = new BoutonSpriteTuned { ClickLong = true, OnClick = () => fois.Add(Time.Now) };
        Ajouter(bouton, new(2));
        Stage.MovePointer(540, 960).Press();
        var debut = Time.Now;
        Stage.Advance(1);
        // The waits shrink from 0.35 to 0.25 to 0.22 s. The tolerance of 0.04 s allows for calls
        // falling on whole frames.
        Assert.Equal([0.35f, 0.6f, 0.82f], fois.Take(3).Select(t => t - debut), (a, b) => MathF.Abs(a - b) < 0.04f);

        // The pointer stays pressed, so only this flag can end the repetition.
        bouton.clickable = false;
        var avant = fois.Count;
        Stage.Advance(1).Release();
        Assert.Equal(avant, fois.Count);
    }

    [Fact]
    public void A_sprite_that_is_switched_off_still_knows_where_the_pointer_is()
    {
        journal.Enabled = false;
        Stage.MovePointer(640, 960);
        // 640 is 100 pixels right of the middle, which makes one unit.
        Assert.Equal(1, journal.LastRayPosition.X, 0.001f);
    }

    [Fact]
    public void The_scale_and_the_tint_that_a_screen_gives_a_button_stay()
    {
        var bouton = new BoutonSprite();
        var objet = Ajouter(bouton, new(2));
        // The scale is changed in the middle of the button's own press animation, which must not
        // put the old scale back when it ends.
        bouton.OnClick = () => objet.Scale = new(2);
        objet.Look.Tint = Palette.Or;
        Stage.Click(540, 960).Advance(1);
        Assert.Equal((2, Palette.Or), (objet.Scale.X, (uint)objet.Look.Tint));

        bouton.SetBaseScale(0.5f);
        Assert.Equal(0.5f, objet.Scale.X);
    }

    [Fact]
    public void A_field_among_sprites_opens_only_through_open_gates_and_sends_with_enter()
    {
        var envois = 0;
        var champ = Stage.Add(new Custom_TMP_TextInput_QZT { Size = new(300, 60), Multiligne = true, OnTextSend = () => envois++ });
        MyClickRaycaster.EnabledOverlay = false;
        Stage.Click(540, 960);
        Assert.False(champ.isKeyboardOpen);

        MyClickRaycaster.EnabledOverlay = true;
        // The point is 140 right of and 20 above the middle, near a corner of the 300 by 60 field.
        // Enter sends once and adds no line, even though Multiligne is set.
        Stage.Click(680, 980).Type("hello").Press(Key.Enter);
        Assert.Equal(("hello", 1), (champ.text, envois));
        Assert.True((int)(Device.KeyboardHeight * AspectUtility.ScreenScaleY) > 0);
    }

    [Fact]
    public void A_button_gives_way_and_springs_back_to_its_own_scale()
    {
        var objet = Ajouter(new BoutonSprite { baseScale = 1.15f }, new(2));
        Stage.MovePointer(540, 960).Advance(0.3f);
        // The factors apply to baseScale: 1.15 × 1.02 = 1.173 under the pointer and 1.15 × 0.98 =
        // 1.127 when pressed. After the release it rests at exactly 1.15, though the pointer has
        // not left.
        Assert.Equal(1.173f, objet.Scale.X, 0.001f);
        Stage.Press().Advance(0.3f);
        Assert.Equal(1.127f, objet.Scale.X, 0.001f);
        Stage.Release().Advance(0.5f);
        Assert.Equal(new Vector2(1.15f), objet.Scale);
    }
}
