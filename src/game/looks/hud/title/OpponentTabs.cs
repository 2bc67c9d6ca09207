using Pellomar.Game.Audio;
using Pellomar.Game.Flow;
using Pellomar.Game.Net;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Hud;

/// <summary>
/// The opponent's nectar and mushrooms, on a drawer in the opponent's colour. It stays behind the name until the match reveals it.
/// </summary>
public sealed class OpponentTabs : Component
{
    private const float slideDuration = 0.75f, shownY = -RepositionnementCote.TitleHeight + 14, hiddenY = 0;

    private bool areShown;

    public required IReadOnlyList<Element> InfoJ2 { get; init; }
    public required SpyPanel Spy { get; init; }

    public static OpponentTabs Create()
    {
        Element[] tabs = [OngletNectar.Create(), MushroomTab.Create(GestionSpells.Slot4!), MushroomTab.Create(GestionSpells.Slot3!)];
        var drawer = new Image(MatchHud.PlateOf(mine: false), "tabs")
        {
            Fill = Fill.Sliced,
            Anchors = Align.TopRight,
            Pivot = Align.TopRight,
            Size = new(288, 92),
            Position = new(-10, hiddenY),
            TakesInput = false,
        };
        ReadOnlySpan<float> places = [68, -40, -104];
        for (var i = 0; i < tabs.Length; i++)
        {
            tabs[i].Position = new(places[i], -6);
            tabs[i].Look.Alpha = 0;
            tabs[i].IgnoresPointer = true;
            drawer.Add(tabs[i]);
        }

        var spy = new SpyPanel().FillParent();
        drawer.Add(spy);
        return drawer.Attach(new OpponentTabs { InfoJ2 = tabs, Spy = spy });
    }

    /// <summary>Shows the opponent's nectar and mushrooms: after the match they are no secret.</summary>
    public void ShowAll() => ShowInfoJoueur2();

    protected override void OnUpdate()
    {
        if (areShown == PartieController.etatencart) return;

        areShown = PartieController.etatencart;
        if (areShown) ShowEncartChampis();
        else HideEncarts();
    }

    /// <summary>Beginners learn nothing of the opponent, those who come after them are told what they see.</summary>
    private void ShowEncartChampis()
    {
        if (!PartieController.Stop) SoundManager.CallSound(_IDSon.RedispoChampi, 0.65f);
        switch (Quillvexs_Client.type_de_partie, ParamsPartie.Arene)
        {
            case (TypeDePartie.tutoriel, _) or (TypeDePartie.normal, <= 2): break;
            case (TypeDePartie.normal, <= 5):
                SlideOut();
                Spy.Show(ShowInfoJoueur2);
                break;
            default: ShowInfoJoueur2(); break;
        }
    }

    private void ShowInfoJoueur2()
    {
        SlideOut();
        for (var i = 0; i < InfoJ2.Count; i++) InfoJ2[i].FadeAllTo(1, 0.33f).After(0.3f * (i + 1));
    }

    /// <summary>Slides the drawer out, once it has something to show.</summary>
    private void SlideOut()
    {
        // A low sky has little room to spare.
        Owner.Scale = new(AspectUtility.GameRatio > 0.65f ? 0.8f : 1);
        Owner.MoveYTo(shownY, slideDuration, Ease.OutBack).After(0.5f);
    }

    private void HideEncarts()
    {
        Owner.KillTweens();
        Owner.Y = hiddenY;
        foreach (var info in InfoJ2) info.Look.Alpha = 0;
    }
}
