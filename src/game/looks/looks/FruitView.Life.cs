using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Looks;

// Life, and how it is lost and won.
public partial class FruitView
{
    private static readonly SKColor poisonPink = Palette.Magenta, poisonGreen = Palette.DarkGreen, healingPink = Palette.LightPink;

    /// <summary>Short, and with a rest between two: under a hail of blows a fighter keeps its colours.</summary>
    private const float blowDuration = 0.1f, flashInterval = 0.3f;

    private const float smallMark = 0.62f;

    private readonly SceneObject overhead;
    private readonly LifeBar bar;

    /// <summary>Whose it is, always in sight: a blue disc or a red diamond. Beside the bar it grows, and carries the level.</summary>
    private readonly Sprite mark = new("effects/mark") { Order = 1 };
    private readonly Label levelLabel = new("", 36) { Order = 2 };
    private float flash;
    private float nextFlash;
    private float flashDuration = 1;

    /// <summary>In the units of its drawing: over its head.</summary>
    protected virtual float BarHeight => Body.Top + 0.25f / Scale.Y;

    public static string MarkOf(bool isLeft) => isLeft ? "effects/mark" : "effects/mark-red";

    private void PrepareLife()
    {
        bar.Image = Fighter._isLeft ? "ui/life-blue" : "ui/life-red";
        mark.Source = MarkOf(Fighter._isLeft);
        levelLabel.Text = Quillvexs_Client.type_de_partie is TypeDePartie.ami or TypeDePartie.double_ami ? "=" : Texte.ToSpacedString(Fighter.GetLvl);
        levelLabel.Position = new(-bar.BarWidth / 2 - 0.14f, 0.01f);
        bar.Show(1, atOnce: true);
        overhead.Look.Alpha = 0;
    }

    public void GestionAffichageBarreDeVie() => bar.Show(Fighter.getPourcentHP, atOnce: !bar.ActiveInTree);

    public void Degat_Subit(bool poison, bool isQuiet)
    {
        bar.Show(Fighter.getPourcentHP, atOnce: false);
        bar.Glow = 1;
        if ((isQuiet && !appearance.ShowsSelfDamage) || Fighter.isCrapauted) return;

        Body.Look.Tint = StatusTint();
        if (poison) DoTint(Fighter.ByFart ? poisonPink : poisonGreen, 0.64f, 0.8f);
        else
        {
            sinceBlow = 0;
            if (Time.Now < nextFlash) return;

            DoTint(Palette.Lemon, blowDuration, strength: Fighter.IsTower ? 0.3f : 0.5f);
            nextFlash = Time.Now + flashInterval;
        }
    }

    public void Soin_subit()
    {
        bar.Show(Fighter.getPourcentHP, atOnce: false);
        if (Fighter.isCrapauted) return;

        if (appearance.KeepsHealColor) Body.Look.Tint = Palette.Magenta;
        DoPinkTint();
        Effects.Hearts.Play(Ground, Middle);
    }

    public void DoWhiteTint() => DoTint(SKColors.White, 0.45f, strength: 1);

    private void DoPinkTint() => DoTint(healingPink, 0.5f, strength: 0.6f);

    /// <summary>Colours the whole figure for a moment.</summary>
    protected void DoTint(SKColor color, float duration, float strength)
    {
        Body.Look.FlashColor = color;
        Body.Look.Flash = strength;
        flash = strength;
        flashDuration = duration;
    }

    private void AdvanceFlash()
    {
        if (Body.Look.Flash > 0) Body.Look.Flash = Math.Max(0, Body.Look.Flash - flash * Time.Delta / flashDuration);
    }

    private void AdvanceLife()
    {
        bar.Advance(Time.Delta);
        var isWounded = (bar.Life is > 0 and < 1 || Fighter.isCrapauted) && Fighter.Initialized && !Fighter.isBeingAspired;
        overhead.Look.Alpha = 1;
        bar.Alpha = levelLabel.Alpha = isWounded ? 1 : 0;
        mark.Alpha = isWounded || (!Fighter.IsTower && !Fighter.isBeingAspired && bar.Life > 0) ? 1 : 0;
        mark.X = isWounded ? levelLabel.X : 0;
        mark.Scale = new(isWounded ? 1 : smallMark);

        // Always the same size and the right way round, whoever carries it.
        var size = Scale;
        if (size.Y < 0.05f) return;

        overhead.Scale = new(1 / size.X, 1 / size.Y);
        overhead.Position = new(0, BarHeight);
    }
}
