/*
 * Plays a short announcement over a dark overlay, building its content anew on each call and
 * leaving the rest to tweens. The element is active only during that run: the overlay's last fade
 * switches it off.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>Says over the darkened road that an arena has been won, or lost.</summary>
public sealed class ArenaBanner : Element
{
    private readonly Image OverlayAnimArene = new Image(name: "overlay") { Tint = Palette.SheetOverlay }.FillParent();
    private readonly Element NewArena = new("announcement");

    public ArenaBanner() : base("banner")
    {
        Active = false;
        this.FillParent().With(OverlayAnimArene, NewArena);
    }

    public void DoAnimChangementArene(bool up)
    {
        var ribbon = TextPlate.Ribbon(up ? Texts.NewArena : Texts.LostArena, maxWidth: 720);
        ribbon.Scale = new(1.4f);
        NewArena.Clear();
        if (up) NewArena.With(Frames.Rays(1000, Palette.GoldHalo), Icons.Create(Icons.Cup, 300).At(Align.Center, 0, 200));
        else
        {
            ribbon.Source = "opening/ribbon-red";
            NewArena.Add(Icons.Create("emotes/blue-cry", 300).At(Align.Center, 0, 210));
            // Only a loss sounds here; the road plays the winning sound itself as it opens.
            SoundManager.CallSound(_IDSon.AreneDown);
        }

        NewArena.With(ribbon).Scale = default;
        // Counted from the call, the announcement grows from 0.35 to 0.55 s and shrinks from 1.75
        // to 1.97 s. The overlay ends at 2.05 s, so switching the banner off cuts nothing short.
        NewArena.ScaleTo(1, 0.2f, Ease.OutBack).After(0.35f);
        NewArena.ScaleTo(0, 0.22f, Ease.InBack).After(1.75f);

        Active = true;
        OverlayAnimArene.Alpha = 0;
        OverlayAnimArene.FadeTo(1, 0.15f);
        OverlayAnimArene.FadeTo(0, 0.2f).After(1.85f).Then(() => Active = false);
    }
}
