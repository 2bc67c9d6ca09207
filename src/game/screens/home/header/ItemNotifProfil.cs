using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>The badge beside the player's name: a blue "i", or the count of what waits in the profile, red and beating.</summary>
public sealed class ItemNotifProfil : Element
{
    private readonly Badge FondI = new(Badge.Blue, 56);
    private readonly Sway beat = new() { Period = 0.6f, Stretch = new(0.12f) };

    public ItemNotifProfil() : base("profile-notice")
    {
        FondI.Add(beat);
        Add(FondI);
    }

    public void Show(int count)
    {
        FondI.Source = count > 0 ? Badge.Red : Badge.Blue;
        FondI.Text = count > 0 ? TextPresets.Number(count) : "i";
        FondI.Scale = Vector2.One;
        beat.Enabled = count > 0;
    }
}
