/*
 * Plays a passing announcement over the road: a veil darkens, a ribbon and its picture pop up,
 * then both withdraw. The banner is active only from a call of DoAnimChangementArene to the end of
 * the veil's last fade, and NewArena is emptied and filled anew each time.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>Says over the darkened road that an arena has been won, or lost.</summary>
public sealed class BanniereDArene : Element
{
    private readonly Image OverlayAnimArene = new Image(name: "voile") { Tint = Palette.VoileDeFiche }.FillParent();
    private readonly Element NewArena = new("annonce");

    public BanniereDArene() : base("banniere")
    {
        Active = false;
        this.FillParent().Avec(OverlayAnimArene, NewArena);
    }

    public void DoAnimChangementArene(bool up)
    {
        var ruban = Etiquette.Ruban(up ? Textes.NouvelleArene : Textes.ArenePerdue, largeurMax: 720);
        ruban.Scale = new(1.4f);
        NewArena.Vider();
        if (up) NewArena.Avec(Cadres.Rayons(1000, Palette.HaloOr), Icones.Creer(Icones.Coupe, 300).A(Align.Center, 0, 200));
        else
        {
            ruban.Source = "ouverture/ruban-rouge";
            NewArena.Add(Icones.Creer("emotes/bleue-pleure", 300).A(Align.Center, 0, 210));
            // The sound of a win comes from HomeCombatDefile.CallDefile instead.
            SoundManager.CallSound(_IDSon.AreneDown);
        }

        NewArena.Avec(ruban).Scale = default;
        // Delays count from the call: the content is gone at 1.75 + 0.22 = 1.97, before the banner
        // switches off at 2.05.
        NewArena.ScaleTo(1, 0.2f, Ease.OutBack).After(0.35f);
        NewArena.ScaleTo(0, 0.22f, Ease.InBack).After(1.75f);

        Active = true;
        OverlayAnimArene.Alpha = 0;
        OverlayAnimArene.FadeTo(1, 0.15f);
        OverlayAnimArene.FadeTo(0, 0.2f).After(1.85f).Then(() => Active = false);
    }
}
