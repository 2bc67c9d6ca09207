using Pellomar.Game.Audio;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>
/// Gold: the main thing, free things, wands. Green: pay, accept. Blue: look, use, give. Violet: tools. Red: leave. Grey: not now.
/// </summary>
public enum ButtonColor { Gold, Green, Blue, Violet, Red, Grey }

/// <summary>A coloured button with a caption, an icon or both. Its face sinks under the finger.</summary>
public class Button : Element
{
    /// <summary>The faces are drawn for this height; on another button their corners and outlines follow its size.</summary>
    private const float drawingHeight = 96;

    private const float rest = 6, pressDepth = 9, edge = 22;
    private static readonly string[] colors = ["gold", "green", "blue", "violet", "red", "grey"];
    private static readonly string[] faces = Array.ConvertAll(colors, color => $"ui/button-{color}");
    private static readonly string[] pressedFaces = Array.ConvertAll(colors, color => $"frames/button-{color}-pressed");

    private readonly Image face;
    private readonly float scale;
    private Image? iconImage;
    private Label? detail;
    private bool isPressed;

    /// <param name="repeats">Held down, it acts again and again, ever faster.</param>
    public Button(
        string caption, ButtonColor tint, Action? onClick = null, float width = 432, float height = Theme.ButtonHeight, bool repeats = false)
        : base("button")
    {
        scale = Math.Min(width, height) / drawingHeight;
        if (scale > 1) scale = MathF.Sqrt(scale);
        Size = new(width, height);
        face = new() { Fill = Fill.Sliced, Size = Size / scale, Scale = new(scale) };
        Surface = Arrange.Zone(width, height).At(Align.Center, 0, rest * scale);
        Caption = TextPresets.White(caption, Math.Clamp(height * 0.36f + 6, Theme.CaptionText, Theme.PlayText));
        Click = Attach(new BoutonSpriteTunedLong { OnClick = onClick, SonAuClick = (_IDSon.BoutonPositif, 1), ClickLong = repeats });
        Add(new PressHandler());
        this.With(face, Surface.With(Caption));
        Color = tint;
        LayOut();
    }

    /// <summary>Its action, its sound, its pulse.</summary>
    public BoutonSpriteTuned Click { get; }

    /// <summary>What lies on the face and sinks with it.</summary>
    public Element Surface { get; }

    public Label Caption { get; }

    public string Text
    {
        get => Caption.Text;
        set
        {
            Caption.Text = value;
            LayOut();
        }
    }

    /// <summary>A small second line under the caption, for buttons of 120 and higher.</summary>
    public string Detail
    {
        get => detail?.Text ?? "";
        set
        {
            if (detail is null) Surface.Add(detail = TextPresets.White(size: Height > 180 ? Theme.BodyText : Theme.CaptionText));
            detail.Text = value;
            LayOut();
        }
    }

    /// <summary>The picture before the caption; empty for none.</summary>
    public string Icon
    {
        get => iconImage?.Source ?? "";
        set
        {
            if (iconImage is null) Surface.Add(iconImage = Icons.Create(value, 0));
            iconImage.Source = value;
            iconImage.Active = value != "";
            LayOut();
        }
    }

    public ButtonColor Color
    {
        get;
        set
        {
            field = value;
            ApplyLook();
        }
    }

    /// <summary>
    /// False makes it grey, and it takes no clicks. A button that only looks so, and says why when pressed, gets the grey tint.
    /// </summary>
    public bool IsAvailable
    {
        get => Click.clickable;
        set
        {
            Click.clickable = value;
            Surface.Look.Alpha = value ? 1 : 0.75f;
            ApplyLook();
        }
    }

    /// <summary>A square one with a picture alone.</summary>
    public static Button Square(string icon, ButtonColor tint, Action? onClick, float side = Theme.ButtonHeight) =>
        new("", tint, onClick, side, side) { Icon = icon, Name = icon[(icon.LastIndexOf('/') + 1)..] };

    /// <summary>The red cross.</summary>
    public static Image ForClosing(Action onClick) =>
        new Image("frames/button-close", "close").OfSize(104, 108).WhenClicked(onClick, _IDSon.FermeturePopUp);

    /// <summary>The blue "i", with room around it for the finger.</summary>
    public static Element Info(Action onClick) =>
        new Element("info").OfSize(88, 88).With(new Badge(Badge.Blue, 56) { Text = "i" }).WhenClicked(onClick);

    private void ApplyLook()
    {
        face.Source = (isPressed ? pressedFaces : faces)[(int)(IsAvailable ? Color : ButtonColor.Grey)];

        // White on gold is hard to read in small letters.
        if (Detail != "") detail?.Style = Color == ButtonColor.Gold && IsAvailable ? TextPresets.OnCream : TextPresets.OnColor;
    }

    private void LayOut()
    {
        var width = Width - 2 * edge * scale;
        var hasDetail = Detail != "";
        var captionHeight = hasDetail ? Height * 0.58f : Height - 12 * scale;
        var y = hasDetail ? Height * 0.13f : 0;
        var side = Icon == "" ? 0 : Text == "" ? Math.Min(Width, Height) * 0.66f : Math.Min(captionHeight * 0.72f, 84);
        var iconWidth = side > 0 && Text != "" ? side + 12 : side;

        Caption.Within(Math.Max(1, width - iconWidth), captionHeight).Position = new(iconWidth / 2, y);
        iconImage?.OfSize(side, side).Position = new(-(Caption.TextWidth + iconWidth - side) / 2 * Math.Sign(Text.Length), y);
        detail?.OnOneLine(width - edge).Y = -Height * 0.24f;
        ApplyLook();
    }

    private void SetPressed(bool pressed)
    {
        if (isPressed == pressed) return;

        isPressed = pressed;
        ApplyLook();
        Surface.KillTweens();
        if (pressed) Surface.MoveYTo((rest - pressDepth) * scale, 0.06f, Ease.OutQuad).Unscaled();
        else Surface.MoveYTo(rest * scale, 0.15f, Ease.OutBack).Unscaled();
    }

    private sealed class PressHandler : Component<Button>
    {
        protected override void OnPointerDown() => Owner.SetPressed(Owner.IsAvailable);

        protected override void OnPointerUp() => Owner.SetPressed(false);

        protected override void OnPointerExit() => Owner.SetPressed(false);

        protected override void OnDisable() => Owner.SetPressed(false);
    }
}
