/*
 * Shows the guide's current sentence in a bubble beside the queen by polling MyrtilleBordure at
 * each update. A change of text starts the animations, while touch and the invitation to continue
 * follow the open and clikopen flags at every update. Touches go back to MyrtilleBordure, whose
 * state then drives what is seen here.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>
/// What our queen says from her cloud, between the floors. A touch of a bubble that holds the match keeps it until the next.
/// </summary>
public sealed class BulleDeGuide : Component
{
    public static readonly TextStyle Encre = TextStyle.Plain with { Color = Palette.Violet };

    private const float largeurMax = 540, marge = 30;

    /// <summary>
    /// A scale of zero hides the bubble until the first sentence makes it spring out.
    /// </summary>
    private readonly Image bulle = new("ui/bulle", "bulle") { Fill = Fill.Sliced, Pivot = Align.BottomLeft, Scale = default };
    private readonly Label TexteBulle = new("", 29, "texte") { Width = largeurMax, Style = Encre, Y = 18 };
    private readonly Label TexteCliquezPourContinuer = new(Textes.ToucherPourPoursuivre, 26, "invitation") { Anchors = Align.Bottom, X = 60 };
    private readonly Image partout = Boutons.Zone(MyrtilleBordure.CloseTexteMyrtille, Palette.BlancTransparent, _IDSon.none);
    private string? dit;

    public static Element Creer()
    {
        var guide = new BulleDeGuide();
        guide.bulle.Add(guide.TexteBulle);
        guide.bulle.Add(guide.TexteCliquezPourContinuer);
        guide.bulle.Add(new AuToucher(MyrtilleBordure.Cliquez));
        return new Element("guide") { guide.bulle, guide.partout, guide }.FillParent();
    }

    protected override void OnUpdate()
    {
        bulle.IsOutOfReach = !MyrtilleBordure.open;
        partout.Active = MyrtilleBordure.clikopen;
        TexteCliquezPourContinuer.Active = MyrtilleBordure.clikopen;
        // The invitation pulses between 0.2 and 1, about once every 0.9 seconds (2π / 7).
        TexteCliquezPourContinuer.Look.Alpha = 0.6f + 0.4f * MathF.Sin(Time.Now * 7);
        if (dit == MyrtilleBordure.Texte) return;

        dit = MyrtilleBordure.Texte;
        bulle.KillTweens();
        if (dit is null)
        {
            // The label keeps its old words, so the bubble does not go blank while it shrinks.
            bulle.Rentrer();
            return;
        }

        TexteBulle.Text = dit;
        // Measured after the text is set. A text 400 wide and 40 high gives 460 by 124, since 40 +
        // 66 = 106 is under the minimum.
        bulle.Size = new(TexteBulle.TextWidth + 2 * marge, Math.Max(124, TexteBulle.TextHeight + 66));
        bulle.Position = ((Element)Owner).Devant(ReineAuBord.Place(moi: true) + new Vector2(0.6f, 0.1f));
        bulle.Jaillir(duree: 0.2f).After(0.1f);
    }
}
