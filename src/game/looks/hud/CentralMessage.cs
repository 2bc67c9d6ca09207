using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Hud;

/// <summary>Short words between the floors: the last minute, sudden death, the last ten seconds.</summary>
public sealed class CentralMessage : Component
{
    private const string announcementStyle = "BubCyrilic_Prolongation";

    private int shownSecond = -1;
    private bool lastMinute;
    private bool isSuddenDeath;
    private bool isMushroomTime;

    public required Label TextLabel { get; init; }

    /// <summary>In a lesson the queen speaks between the floors: the words stand in the sky above.</summary>
    private static float Height =>
        ModelJoueur.is_tuto ? FieldGeometry.PointAt(FieldGeometry.TopFloor, 0).Y + 3.8f : FieldGeometry.Middle - 0.5f;

    public void AffMessage(string message, float duration, string style, float size, float alpha)
    {
        TextLabel.KillTweens();
        TextLabel.Text = message;
        TextLabel.Y = ((Element)TextLabel.Parent!).FromBattlefield(new(0, Height)).Y;
        TextLabel.Style = TextStyle.Named(style) ?? TextStyle.Title;
        TextLabel.Alpha = 0;
        TextLabel.PopIn(size, 0.27f);
        TextLabel.FadeTo(alpha, 0.17f);
        TextLabel.ScaleTo(0, 0.2f, Ease.InBack).After(0.27f + duration).Then(() => TextLabel.Active = false);
    }

    protected override void OnStart() => TextLabel.Active = false;

    protected override void OnUpdate()
    {
        // A page of a lesson would cover the words for as long as they last.
        if (PartieController.Stop || TutoPopUp.OpenPage != TutoPopUp.Page.None) return;

        if (IsNew(ref lastMinute, PartieController.TimeSoonOver)) AffMessage(Texts.LastMinute, 2.25f, announcementStyle, 1.35f, 1);
        if (IsNew(ref isSuddenDeath, PartieController.MortSubiteDone)) AffMessage(Texts.SuddenDeath, 2.5f, announcementStyle, 1.5f, 1);
        if (IsNew(ref isMushroomTime, PartieController.etatencart)) AffMessage(Texts.MushroomTime, 2.5f, announcementStyle, 1.5f, 1);
        ShowTimerBeforeEnd((int)PartieController.TempsRestant);
    }

    /// <summary>The nearer the end, the larger and the stronger.</summary>
    private void ShowTimerBeforeEnd(int second)
    {
        if (second == shownSecond) return;

        shownSecond = second;
        if (second is < 1 or > 10) return;

        var style = $"BubCyrilic_{Math.Max(1, second / 2)}";
        AffMessage($"{second}", duration: 0.45f, style, size: 2.478f - 0.06f * second, alpha: 0.5f + 0.085f * (10 - second));
    }

    private static bool IsNew(ref bool seen, bool isTrue)
    {
        var isNew = isTrue && !seen;
        seen = isTrue;
        return isNew;
    }
}
