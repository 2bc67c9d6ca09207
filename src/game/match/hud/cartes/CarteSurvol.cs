namespace Pellomar.Game.Match.Hud;

/// <summary>Brings a card closer while the pointer is over it.</summary>
public sealed class CarteSurvol : Component
{
    public required Element Visage { get; init; }

    protected override void OnPointerEnter() => Visage.ScaleTo(1.06f, 0.12f, Ease.OutBack);
    protected override void OnPointerExit() => Visage.ScaleTo(1, 0.12f);
}
