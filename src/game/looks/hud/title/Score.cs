/*
 * Shows the stars of both sides as large numbers on two banners with a star between them. It is
 * built inactive; Show makes it visible and may be called again with new counts.
 */
using System.Globalization;

namespace Pellomar.Game.Hud;

/// <summary>The stars of both sides as two numbers, each on its colour.</summary>
public sealed class Score : Element
{
    private readonly Label NbStarsJ1 = new("", 96, "stars") { X = -14 };
    private readonly Label NbStarsJ2 = new("", 96, "stars") { X = 14 };

    public Score() : base("score")
    {
        IgnoresPointer = true;
        Active = false;
        Add(new Image("duel/banner-blue") { Fill = Fill.Sliced, Size = new(190, 140), X = -100, Contents = { NbStarsJ1 } });
        Add(new Image("duel/banner-red") { Fill = Fill.Sliced, Size = new(190, 140), X = 100, Contents = { NbStarsJ2 } });
        Add(new Image("ui/star") { Size = new(104, 100) });
    }

    public void Show(int mine, int theirs)
    {
        Active = true;
        // Counts above 3 are shown as 3; there is no lower limit.
        NbStarsJ1.Text = Math.Min(3, mine).ToString(CultureInfo.InvariantCulture);
        NbStarsJ2.Text = Math.Min(3, theirs).ToString(CultureInfo.InvariantCulture);
    }
}
