using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Ancien;

/// <summary>A level-up sheet with nothing on it. It is shown only once somebody has made it.</summary>
public sealed class GestionFicheLVLUP : Fiche<GestionFicheLVLUP>
{
    public GestionFicheLVLUP() : base(Textes.NiveauSuperieurAncien) =>
        Corps.Add(Disposition.Zone(Theme.LargeurContenu, 420).Avec(Cadres.Rayons(480, Palette.Or), Icones.Creer(Icones.Xp, 260)));

    public static void AfficherFicheLVLUP() => instance?.AfficherFiche();

    protected override void Depart() => HomeCombatDefile.ManageScroller(true);
}
