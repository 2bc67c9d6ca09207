/*
 * Keeps one queen in step with the match's static events, from OnCreate to OnDestroy.
 * Announcements and the result change her drawing; a departure only tweens retreat, which OnUpdate
 * adds to her place in each update. A mood lasts until CalmDown, unless the match has been won or
 * lost.
 */
using Pellomar.Game.Flow;
using Pellomar.Game.Looks;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Hud;

/// <summary>
/// A side's queen on her cloud, at the edge where her towers come from. She cheers and mourns them, and leaves to stand on the last one
/// herself.
/// </summary>
public sealed class QueenAtEdge(bool isMine) : Component
{
    private const float size = 1.55f, moodDuration = 2.4f;

    private readonly Sprite queen = new(Idle(isMine)) { Size = new(size), Order = DrawOrder.Ground + 4 };
    /// <summary>
    /// World units she has moved outward, from 0 to 5.
    /// </summary>
    private float retreat;

    /// <summary>Where she floats, in the world.</summary>
    public static Vector2 GetPosition(bool isMine) => new((isMine ? -1 : 1) * (M3Camera.GetMapWidth / 200 - 1), isMine ? -0.35f : 7.05f);

    public static SceneObject Create(bool isMine)
    {
        var guide = new QueenAtEdge(isMine);
        var cloud = new Sprite("duel/cloud") { Size = new(1.9f, 0.8f), Y = -0.68f, Order = DrawOrder.Ground + 5 };
        var floating = new Sway { Period = 3, Phase = isMine ? 0 : 0.4f, Travel = new(0, 0.08f) };
        // The sway works on the inner object, because OnUpdate overwrites the position of the
        // outer one.
        return new("guide") { new SceneObject("cloud") { guide.queen, cloud, floating }, guide };
    }

    protected override void OnCreate()
    {
        MyrtilleBordure.Announced += Announce;
        MyrtilleBordure.Departed += Leave;
        MatchEvents.Finished += ShowFinalMood;
    }

    protected override void OnDestroy()
    {
        // The events are static: a handler left behind would keep a destroyed queen in memory and
        // still call her.
        MyrtilleBordure.Announced -= Announce;
        MyrtilleBordure.Departed -= Leave;
        MatchEvents.Finished -= ShowFinalMood;
    }

    protected override void OnUpdate() => Owner.Position = GetPosition(isMine) + new Vector2(isMine ? -retreat : retreat, 0);

    private static string Idle(bool isMine) => isMine ? "duel/queen-blue-happy" : "duel/queen-red-happy";

    private void Announce(bool top, int what)
    {
        // An announcement at the top is for the opponent's queen, any other for one's own.
        if (top == isMine) return;

        Show(Emotes.Drawing(what == MyrtilleBordure.TowerArrived ? Emotes.Pompom : Emotes.Crying, isMine));
        queen.Jolt(1.3f, duration: 0.18f);
        // Starts the wait afresh: with a second announcement after 1 second, she calms down 3.4
        // seconds after the first.
        Cancel(CalmDown);
        After(moodDuration, CalmDown);
    }

    /// <summary>Whoever has lost, if only by the clock, does not go on laughing.</summary>
    private void ShowFinalMood(int result)
    {
        if (result == 0) return;

        // A calming still pending would put the happy drawing back on a loser.
        Cancel(CalmDown);
        // The comparison with 0 binds first: for a result of -1 and isMine false, false == false
        // makes the opponent's queen the winner.
        var hasWon = isMine == result > 0;
        Show(Emotes.Drawing(hasWon ? Emotes.Pompom : Emotes.Crying, isMine));
    }

    private void CalmDown() => Show(Idle(isMine));

    private void Show(string drawing)
    {
        queen.Source = drawing;
        queen.Size = new(size);
    }

    private void Leave(bool isMySide)
    {
        if (isMySide == isMine) Tween.Number(retreat, 5, 1.5f, value => retreat = value, Ease.InQuad, owner: this);
    }
}
