/*
 * Shows the castle's level, how long its cellar lasts now and at the next level, and the button
 * that upgrades it. ShowValues rewrites all of this from IACChateau at each refresh. Upgrade sends
 * the request, and its reply passes through EndAction, so the new level is on screen before the
 * sound and the jolt.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Island;

public sealed class Fiche_Champis_Chateau : IslandSheet<Fiche_Champis_Chateau>
{
    private readonly Image chateau = Icons.Create("island/castle", 400).At(Align.Center, 0, 24);
    private readonly TextPlate level = TextPlate.Wood("").CenteredOn(Align.Bottom, 0, 56);
    private readonly Tile cellar = new(Icons.Clock, Texts.CurrentCellar);
    private readonly Tile nextCellar = new("icons/arrow-green", Texts.AtNextLevel);
    private readonly Button upgrade;

    public Fiche_Champis_Chateau() : base(Texts.Castle) => Body.With(
        Frames.Row(height: 500, image: "frames/row-mushroom").With(Frames.Halo(520), chateau, level),
        TextPresets.Brown(Texts.CastleText).AsParagraph(),
        new Row(Theme.Gap) { cellar, nextCellar },
        upgrade = new("", ButtonColor.Gold, Upgrade, 560, Theme.BigButtonHeight) { Name = "upgrade" });

    public static void AfficherFicheChampisChateau() => Open();

    protected override void ShowValues()
    {
        level.Text = Texts.LevelX.With("niv", IACChateau.NivActu);
        cellar.Value.Text = Texte.ToCoCTime(IleChateau.GetReserveSeconds(IACChateau.NivActu));
        // Asked for even when no upgrade is possible, so GetReserveSeconds has to accept NivActu +
        // 1 there too; the tile is then hidden by the next statement.
        nextCellar.Value.Text = Texte.ToCoCTime(IleChateau.GetReserveSeconds(IACChateau.NivActu + 1));
        // One flag drives both, so the preview and the button cannot disagree.
        nextCellar.Active = upgrade.IsAvailable = IACChateau.Upgradable;
        upgrade.Color = Chillies.GetPriceColor(IACChateau.CoutUpgrade, IACChateau.CoutUpgradeBaguette);
        if (IACChateau.Upgradable) upgrade.ShowPrice(Texts.Upgrade, IACChateau.CoutUpgrade, IACChateau.CoutUpgradeBaguette);
        else upgrade.Text = Texts.Max;
    }

    private void Upgrade() => ActionsChateauDelaReine.UpgradeChateau(reply =>
    {
        EndAction(IslandRefusal.Of(reply));
        // EndAction has already told the player about a refusal, so only a success on a living
        // sheet goes on.
        if (IsDestroyed || reply != RetourUpgradeChateau.OK) return;

        SoundManager.CallSound(_IDSon.UpgradeCarte);
        chateau.Jolt();
    });
}
