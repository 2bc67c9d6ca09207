namespace Pellomar.Game;

/// <summary>What the player sees around the battlefield. It looks at the match by itself: without a view a match runs all the same.</summary>
public sealed partial class PartieView : AbsView
{
    public static PartieView? Instance { get; private set; }

    /// <summary>The places for powers: this player's four, his ally's two, the opponent's two.</summary>
    public IReadOnlyList<SlotSpell> Slots { get; init; } = [];

    protected override void OnCreate() => Instance = this;

    protected override void OnDestroy()
    {
        if (Instance == this) Instance = null;
    }
}
