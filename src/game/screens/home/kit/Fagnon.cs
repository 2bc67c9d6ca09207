/*
 * Shows a clan's crest scaled to a given height, and for the player's own clan adds a component
 * that redraws it whenever the club model reports a change.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;

namespace Pellomar.Game.Home;

/// <summary>A clan's banner at any height; the empty one for no clan.</summary>
public sealed class Fagnon : Element
{
    private readonly Crest crest = new();

    public Fagnon(float height = 192) : base("fagnon")
    {
        crest.Scale = new(height / crest.Height);
        // The crest is only scaled, so the element takes the scaled size, which rows use to place
        // what follows.
        Size = crest.Size * crest.Scale;
        Add(crest);
    }

    /// <summary>One that shows this player's clan, whatever it becomes.</summary>
    public static Fagnon ForPlayer(float height) => new(height) { new Tracker(Icons.Create("icons/friends", height * 0.5f)) };

    public Fagnon UpdateFagnon(int fond, int icone)
    {
        // Without a background the icon is dropped too: (0, 7) is shown as (0, 0).
        crest.Show(fond, fond == 0 ? 0 : icone);
        return this;
    }

    private sealed class Tracker(Image noClan) : Component<Fagnon>
    {
        protected override void OnCreate()
        {
            Owner.Add(noClan.At(Align.Center, 0, Owner.Height * 0.05f));
            ModelInfoClub.OnChange.AddListener(UpdateIcone);
            // Draws the present clan at once, without waiting for a change.
            UpdateIcone();
        }

        private void UpdateIcone()
        {
            Owner.UpdateFagnon(ModelInfoClub.club_logo_fond, ModelInfoClub.club_logo_icone);
            noClan.Active = ModelInfoClub.club_logo_fond == 0;
        }
    }
}
