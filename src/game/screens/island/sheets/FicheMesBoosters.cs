/*
 * Lists the boosters the player owns, each with a button to use it, under a line about the boost
 * now running. ShowValues runs at every refresh, so it updates that line each time but rebuilds
 * the rows only when the owned counts have changed.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Island;

public sealed class FicheMesBoosters : IslandSheet<FicheMesBoosters>
{
    private readonly Label boostLabel = TextPresets.Brown().OnOneLine(Theme.ContentWidth);
    private readonly Column rows = new(12);
    private List<int>? shownBoosters;

    public FicheMesBoosters() : base(Texts.MyBoosters) => Body.With(boostLabel, rows);

    public static void AfficherFicheMesBoosters() => Open();

    protected override void ShowValues()
    {
        var boost = Texts.CurrentBoost.With("nb", ModelIleAuxChampis.BoostActu);
        // A boost of 1 multiplies nothing and counts as none. Freeze then replaces a countdown
        // that an earlier refresh may have started.
        if (ModelIleAuxChampis.BoostActu <= 1) boostLabel.Freeze(Texts.NoCurrentBoost);
        else boostLabel.CountDown(ModelIleAuxChampis.EcheanceBoost, remaining => boost.With("temps", Countdown.Duration(remaining)), Refresh);

        // Rows that are built anew would lose a click that has just begun.
        if (shownBoosters?.SequenceEqual(ModelIleAuxChampis.ListeBoosters) == true) return;

        // Kept as a copy: with the list itself, a change made in place would compare equal and the
        // rows would stay old.
        shownBoosters = [.. ModelIleAuxChampis.ListeBoosters];
        rows.Clear();
        // Index comes before Where, so each number remains the booster's own: counts 0, 3, 0, 1
        // give rows for boosters 1 and 3.
        foreach (var (number, count) in shownBoosters.Index().Where(booster => booster.Item > 0))
        {
            var use = new Button(Texts.UseThisBooster, ButtonColor.Blue, () => Use(number), 260, 108);
            rows.Add(new BoosterRow(ParamsBoutique.GetOffreBooster(number), use) { Owned = count });
        }

        if (rows.Children.Count == 0) rows.Add(Placeholders.Empty(Texts.NoBooster));
    }

    private void Use(int number) => ActionsZonesProduction.ActiverBooster(number, reply =>
    {
        Log.Write($"retour Use boost {reply}");
        EndAction(reply == RetourActiverBooster.erreur ? Texts.IslandRefusal : null);
        if (!IsDestroyed && reply == RetourActiverBooster.OK) SoundManager.CallSound(_IDSon.BonusNectar);
    });
}
