/*
 * Shows a clan's banner by scaling one Blason to the wanted height; its look is set through
 * UpdateFagnon, which DuJoueur's component calls again whenever ModelInfoClub changes.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;

namespace Pellomar.Game.Home;

/// <summary>A clan's banner at any height; the empty one for no clan.</summary>
public sealed class Fagnon : Element
{
    private readonly Blason blason = new();

    public Fagnon(float hauteur = 192) : base("fagnon")
    {
        blason.Scale = new(hauteur / blason.Height);
        // The scaled size, so that a row placing things after the banner can rely on its Width.
        Size = blason.Size * blason.Scale;
        Add(blason);
    }

    /// <summary>One that shows this player's clan, whatever it becomes.</summary>
    public static Fagnon DuJoueur(float hauteur) => new(hauteur) { new Suivi(Icones.Creer("icones/amis", hauteur * 0.5f)) };

    public Fagnon UpdateFagnon(int fond, int icone)
    {
        // Background 0 means no clan, and drops the icon too: (0, 7) is shown as (0, 0).
        blason.Montrer(fond, fond == 0 ? 0 : icone);
        return this;
    }

    private sealed class Suivi(Image sansClan) : Component<Fagnon>
    {
        protected override void OnCreate()
        {
            Owner.Add(sansClan.A(Align.Center, 0, Owner.Height * 0.05f));
            ModelInfoClub.OnChange.AddListener(UpdateIcone);
            // The event only tells of later changes, so the present clan is read here once.
            UpdateIcone();
        }

        protected override void OnDestroy() => ModelInfoClub.OnChange.RemoveListener(UpdateIcone);

        private void UpdateIcone()
        {
            Owner.UpdateFagnon(ModelInfoClub.club_logo_fond, ModelInfoClub.club_logo_icone);
            sansClan.Active = ModelInfoClub.club_logo_fond == 0;
        }
    }
}
