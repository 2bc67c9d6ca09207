/*
 * Works out a fighter's strength at its old and its next level when built, then reveals both
 * results in a timed routine. UpgradeScene creates it from the record that still holds the old
 * level, and runs Play within its last step. Play shows the level, then the strength, and lets the
 * scene's Count drive Show. The closing pulse loops on after Play has ended.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Deck;

/// <summary>Beside an upgraded fighter: its new level, then its strength, which counts up.</summary>
internal sealed class LevelSummary : Element
{
    private const float width = 480;

    private readonly Label level, percent;
    private readonly Column power;
    private readonly int before, gain;

    /// <param name="card">The card as it was before the upgrade.</param>
    public LevelSummary(ModelFruitJoueur card) : base("level")
    {
        before = CardUpgrade.GetPerc(card, card.niv);
        gain = CardUpgrade.GetPerc(card, card.niv + 1) - before;
        level = TextPresets.Gold(Texts.LevelX.With("niv", card.niv + 1), Theme.PlayText).OnOneLine(width).At(Align.Center, 0, 130);
        percent = TextPresets.White(size: 96);
        var title = $"{Texts.Strength} <size=80%>{TextPresets.Colorize($"(+{TextPresets.Number(gain)}%)", Palette.BrightGain)}</size>";
        power = new Column { TextPresets.White(title, Theme.SectionText).OnOneLine(width), percent }.At(Align.Center, 0, -60);
        level.Active = power.Active = false;
        this.With(level, power);
        Show(0);
    }

    public IEnumerator<Wait> Play()
    {
        Emerge(level);
        yield return Wait.For(0.7f);

        Emerge(power);
        yield return Wait.For(0.5f);

        SoundManager.CallSound(_IDSon.Unpetitnom, 0.35f);
        percent.TintTo(Palette.PureYellow, 1);
        new Sequence(percent).Add(percent.ScaleTo(1.18f, 0.9f)).Add(percent.ScaleTo(1.5f, 0.1f)).Add(percent.ScaleTo(1.18f, 0.1f))
            .Start();
        yield return Run(UpgradeScene.Count(1, Show));

        // The count lasts about 1 s and the growth above 1.1 s, so the 0.1 s delay lets that
        // growth end before the loop scales the same label.
        new Sequence(percent)
            .Add(percent.TintTo(Palette.White, 0.5f)).Together(percent.ScaleTo(1, 0.5f)).Pause(0.5f)
            .Add(percent.TintTo(Palette.PureYellow, 0.5f)).Together(percent.ScaleTo(1.18f, 0.5f)).Pause(0.5f)
            .Start().After(0.1f).Loop();
    }

    private static void Emerge(Element words)
    {
        SoundManager.CallSound(_IDSon.PopFruit, 0.65f);
        words.Look.Alpha = 0;
        words.FadeAllTo(1, 0.1f);
        words.PopIn(duration: 0.2f);
    }

    /// <summary>
    /// Progress runs from 0 to 100 and the cast drops the fraction: with before at 110 and gain at
    /// 11, 50 gives 115 and 100 gives 121.
    /// </summary>
    private void Show(float progress) => percent.Text = $"{TextPresets.Number((int)(before + progress / 100 * gain))}%";
}
