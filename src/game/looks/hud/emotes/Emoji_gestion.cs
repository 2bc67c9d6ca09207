using Pellomar.Game.Flow;
using Pellomar.Game.Looks;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Hud;

/// <summary>
/// The speech bubble in which a side's queen shows her mood. It follows her: in her tower's corner, on the field, on the ground.
/// </summary>
public sealed class Emoji_gestion : Component
{
    private const float duration = 2.4f;

    private readonly Sprite bubble = new("ui/bubble") { Size = new(1.9f, 1.9f) };
    private readonly Sprite face = new("emotes/blue-thumb") { Scale = new(0.36f), Y = 0.14f };

    public static Emoji_gestion? EmojiJ1 { get; private set; }
    public static Emoji_gestion? EmojiJ2 { get; private set; }

    public required bool isJ1 { get; init; }

    public static SceneObject Create(bool isJ1) =>
        new("emoji") { new Emoji_gestion { isJ1 = isJ1 }, new SortGroup { Order = DrawOrder.Words + 5, IsTopLevel = true } };

    /// <summary>Shows an emote on a side, unless the player has switched emotes off.</summary>
    public static void AppelEmote(bool side, int emote)
    {
        if (GestionEmotes.CanEnvoi) (side ? EmojiJ1 : EmojiJ2)?.OpenMe(emote);
    }

    public void OpenMe(int emote)
    {
        if (Emotes.Exists(emote)) PlayEmote(emote);
        Owner.Position = Place();
    }

    protected override void OnCreate()
    {
        if (isJ1) EmojiJ1 = this;
        else EmojiJ2 = this;
        Owner.Add(bubble);
        Owner.Add(face);
        Owner.Scale = default;
    }

    protected override void OnDestroy()
    {
        if (EmojiJ1 == this) EmojiJ1 = null;
        if (EmojiJ2 == this) EmojiJ2 = null;
    }

    private void PlayEmote(int emote)
    {
        Emotes.PlaySound(emote);
        face.Source = Emotes.Drawing(emote, isJ1);
        Owner.KillTweens();
        face.KillTweens();
        // The bubble's tail points at the edge where the queen is.
        bubble.Scale = new(isJ1 ? 1 : -1, 1);
        Owner.Scale = new(0.3f);
        face.Rotation = -10;
        Owner.ScaleTo(1.2f, 0.3f, Ease.OutBack);
        face.RotateTo(10, 0.3f).Loop(7, backAndForth: true);
        Owner.ScaleTo(0, 0.2f, Ease.InBack).After(duration);
    }

    private Vector2 Place()
    {
        var edge = M3Camera.GetMapWidth / 200 - 2.2f;
        return isJ1
            ? PartieController.ReineDeadJ1 ? new(-4.7f, -2.38f) : PartieController.ReineSortieJ1 ? new(-4.7f, 0) : new(-edge, 1)
            : PartieController.ReineDeadJ2 ? new(4.7f, 4.12f) : PartieController.ReineSortieJ2 ? new(4.7f, 7.26f) : new(edge, 8.2f);
    }
}
