namespace Pellomar.Game.Shell;

/// <summary>A clan's banner, its emblem in its place. Scale it to the size you need: it is 160 wide and 192 high.</summary>
public sealed class Crest : Element
{
    private const float emblemScale = 1.05f, emblemOffset = 10;

    private readonly Image cloth = new() { TakesInput = false };
    private readonly Image emblem = new() { TakesInput = false, KeepsShape = true };

    public Crest(int background = 0, int icon = 0) : base("crest")
    {
        Size = new(160, 192);
        Add(cloth);
        Add(emblem);
        Show(background, icon);
    }

    public void Show(int background, int icon)
    {
        cloth.Source = HelperImageFagnons.GetFagnonFond(Math.Max(0, background))!;
        emblem.Source = HelperImageFagnons.GetFagnonIcone(Math.Max(0, icon))!;
        var place = HelperImageFagnons.getVectIcone(icon) * emblemScale;
        emblem.Position = new(place.X, place.Y + emblemOffset);
        emblem.Size = new(place.Z);
    }
}
