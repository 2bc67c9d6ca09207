using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Older;

/// <summary>A level-up sheet with only a picture. It opens only if an instance exists.</summary>
public sealed class GestionFicheLVLUP : Sheet<GestionFicheLVLUP>
{
    public GestionFicheLVLUP() : base(Texts.OldHomeLevelUp) =>
        Body.Add(Arrange.Zone(Theme.ContentWidth, 420).With(Frames.Rays(480, Palette.Gold), Icons.Create(Icons.Xp, 260)));

    public static void AfficherFicheLVLUP() => instance?.AfficherFiche();

    protected override void OnClosing() => HomeCombatDefile.ManageScroller(true);
}
