/*
 * Marks on the battlefield where the card in the player's hand would land. PlayerHand asks Covers
 * whether the finger is over the field, then calls AffichageZoneSousDoigt with the place and the
 * verdict, and draws the card to HoverPoint if the place is allowed. EnleveSelecteur hides all
 * signs again when the card leaves the field or is refused.
 */
using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;
using static Pellomar.Game.Flow.DropRules;

namespace Pellomar.Game.Hud;

/// <summary>The part of the screen where cards are dropped: shows where a dragged card would land, and where it may not.</summary>
public sealed class DropAim : Element
{
    /// <summary>World units from the feet of a floor up to what stands above them.</summary>
    private const float headroom = 3.3f;

    private const float markWidth = 165;

    private readonly Stripes forbidden = new() { Tint = Palette.Forbidden };
    private readonly Image mark = new("effects/mark-aim", "mark") { TakesInput = false };
    private readonly RangeGuide guide = new();
    private readonly Label nameLabel = new("", 26, "name");
    /// <summary>
    /// The stack shown last, kept even when the signs are hidden, so the name is rewritten only
    /// when another card comes.
    /// </summary>
    private ModelStack? aimed;

    public DropAim() : base("terrain")
    {
        TakesInput = true;
        Add(forbidden);
        Add(guide);
        Add(mark);
        Add(nameLabel);
        EnleveSelecteur();
    }

    /// <summary>Where the dragged card hovers, in the world of the screen.</summary>
    public Vector2 HoverPoint => ToWorld(mark.Position + new Vector2(0, HoverHeight));

    /// <summary>
    /// The name stands 76 higher still: 171 over the mark, or 236 for a flying card.
    /// </summary>
    private float HoverHeight => aimed?.isAerien == true ? 160 : 95;

    /// <summary>
    /// Only the height is compared; how far left or right the finger is does not matter.
    /// </summary>
    public bool Covers(Vector2 screen) => FromScreen(screen).Y >= Rect.Top;

    /// <param name="x">Where on the lane the fighters would come.</param>
    public void AffichageZoneSousDoigt(ModelStack stack, Floor floor, float x, bool allowed)
    {
        // Must come first: HoverHeight and the width of the name below depend on the aimed card.
        if (aimed != stack) AimAt(stack);
        // While a helicopter is awaited only the opponent's floor is open, whatever the card.
        var area = GestionnaireStacks.IsWaitingForHelicopter ? Area.OpponentFloor : WhichArea(stack.StackFruit.num);
        ResizeZonesInterdites(area, isHovered: !allowed);
        mark.Active = allowed;
        nameLabel.Active = allowed;
        guide.RemoveVortexUI();
        if (!allowed) return;

        var zone = (stack.StackFruit.pouvoir as CactusPower)?.zone ?? 0;
        // A zone of 300 gives a mark 150 wide, or 145.5 on the opponent's floor. Cards without a
        // positive zone get markWidth.
        mark.Size = new(zone <= 0 ? markWidth : zone / 2f * (floor == OpponentFloor ? 0.97f : 1), 58);
        mark.Position = this.FromBattlefield(FieldGeometry.PointAt(floor, x));
        mark.Scale = new(1 + 0.05f * MathF.Sin(Time.UnscaledNow * 9));
        guide.PlacementStackHelperUI(stack.StackFruit, floor, x);

        // Over the card, where no finger hides it, and never beyond the screen.
        var margin = nameLabel.TextWidth / 2 + 12;
        // The inner Max keeps the upper bound from falling below the lower one, at which
        // Math.Clamp throws. With edges at -100 and 100 and a margin of 122, both bounds become
        // 22.
        nameLabel.Position = new(
            Math.Clamp(mark.X, Rect.Left + margin, Math.Max(Rect.Left + margin, Rect.Right - margin)), mark.Y + HoverHeight + 76);
    }

    public void EnleveSelecteur()
    {
        foreach (var sign in Children) sign.Active = false;
    }

    private void AimAt(ModelStack stack)
    {
        aimed = stack;
        var fruit = stack.StackFruit;
        nameLabel.Text = Quillvexs_Client.type_de_partie == TypeDePartie.ami
            ? fruit.nom
            : $"{fruit.nom}<br><size=75%>{Texts.ShortLevelX.Replace("{niv}", $"{fruit.Level}", StringComparison.Ordinal)}</size>";
    }

    private void ResizeZonesInterdites(Area area, bool isHovered)
    {
        forbidden.Active = area != Area.Both;
        if (!forbidden.Active) return;

        // The stripes cover the floor that is not open. For BothButNotFarEnd that is the
        // opponent's, and only from MaxNinjaPlace to the far edge.
        var floor = area == Area.OpponentFloor ? OwnFloor : OpponentFloor;
        var edge = M3Camera.GetMapWidth / 200;
        var feet = FieldGeometry.PointAt(floor, MaxNinjaPlace);
        var bottom = this.FromBattlefield(new(area == Area.BothButNotFarEnd ? feet.X : -edge, feet.Y - FieldGeometry.GroundDepth));
        var top = this.FromBattlefield(new(edge, feet.Y + headroom));
        forbidden.Position = (bottom + top) / 2;
        forbidden.Size = top - bottom;
        // Under a refused card the stripes pulse fast between 0.8 and 1, otherwise slowly between
        // 0.35 and 0.65.
        forbidden.Alpha = isHovered ? 0.9f + 0.1f * MathF.Sin(Time.UnscaledNow * 14) : 0.5f + 0.15f * MathF.Sin(Time.UnscaledNow * 5);
    }
}
