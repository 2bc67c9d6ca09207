using Pellomar.Game.Home;

namespace Pellomar.Game.Island;

/// <summary>A building of the island with its name at its foot: the button of a sheet.</summary>
internal sealed class Building : Element
{
    private readonly Badge badge;
    private int shownCount = -1;

    public Building(string drawing, string name, Action open, float width = 280) : base(drawing)
    {
        var image = Icons.Create($"island/{drawing}", width).At(Align.Bottom, 0, -width / 12);
        var plate = TextPlate.Cream(name, Theme.ButtonText, maxWidth: 380).CenteredOn(Align.Bottom, 0, -30);
        plate.Scale = new(0.74f);
        plate.TakesInput = true;
        Size = new(width * 0.86f, width * 0.8f);
        this.With(image, plate).WhenClicked(open);
        badge = new Badge { Count = -1 }.CenteredOn(Align.TopRight, -24, -40).Pulse();
        Add(badge);
    }

    /// <summary>Shows how many things wait inside.</summary>
    public void ShowBadge(int count)
    {
        if (count == shownCount) return;

        shownCount = count;
        badge.Count = count > 0 ? count : -1;
    }
}
