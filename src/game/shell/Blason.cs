namespace Pellomar.Game.Shell;

/// <summary>A clan's banner, its emblem in its place. Scale it to the size you need: it is 160 wide and 192 high.</summary>
public sealed class Blason : Element
{
    private const float tailleEmbleme = 1.05f, hauteurEmbleme = 10;

    private readonly Image tissu = new() { TakesInput = false };
    private readonly Image embleme = new() { TakesInput = false, KeepsShape = true };

    public Blason(int fond = 0, int icone = 0) : base("blason")
    {
        Size = new(160, 192);
        Add(tissu);
        Add(embleme);
        Montrer(fond, icone);
    }

    public void Montrer(int fond, int icone)
    {
        tissu.Source = HelperImageFagnons.GetFagnonFond(Math.Max(0, fond))!;
        embleme.Source = HelperImageFagnons.GetFagnonIcone(Math.Max(0, icone))!;
        var place = HelperImageFagnons.getVectIcone(icone) * tailleEmbleme;
        embleme.Position = new(place.X, place.Y + hauteurEmbleme);
        embleme.Size = new(place.Z);
    }
}
