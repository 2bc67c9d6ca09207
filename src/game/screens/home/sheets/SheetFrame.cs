namespace Pellomar.Game.Home;

/// <summary>The frame of a sheet, with its sign. It follows the height of its content, and shrinks on a screen too low for it.</summary>
public sealed class SheetFrame : Image
{
    private const float top = 128, bottom = 54, padding = 110;

    private readonly TextPlate signboard = TextPlate.Signboard("", Theme.TitleText).CenteredOn(Align.Top, 0, -22);

    public SheetFrame() : base("frames/sheet", "frame")
    {
        Fill = Fill.Sliced;
        Width = Theme.SheetWidth;
        Y = -16;
        this.With(Body.At(Align.Top, 0, -top), signboard).Add(new HeightFitter());
    }

    public Column Body { get; } = new(24, "body") { Width = Theme.ContentWidth };

    /// <summary>The letters on the sign.</summary>
    public Label Caption => signboard.Caption;

    /// <summary>May be a player's name: tags are not obeyed. Empty for no sign.</summary>
    public string Title
    {
        get => signboard.Text;
        set
        {
            signboard.Caption.IsPlain = true;
            signboard.Text = value;
            signboard.Active = value != "";
        }
    }

    private sealed class HeightFitter : Component<SheetFrame>
    {
        protected override void OnFirstPicture() => OnLateUpdate();

        protected override void OnLateUpdate()
        {
            Owner.Height = top + Owner.Body.Height + bottom;
            Owner.Scale = new(Math.Min(1, (MenuViewSprite.Size.Y - padding) / Owner.Height));
        }
    }
}
