/*
 * Runs the barracks: a grid of places, each with a fighter and its arrival time, the nectar that
 * limits them, and the upgrade. ShowValues rebuilds the grid when the number of places changes,
 * and otherwise only rewrites the faces and times. A click on a place calls Replace, which lets
 * the player choose a card or empty the place. Each server action ends in EndAction, so the sheet
 * is refreshed after a success as well as after a refusal.
 */
using System.Globalization;
using Pellomar.Game.Audio;
using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using static Pellomar.Game.Params.ParamsIleAuxChampis;

namespace Pellomar.Game.Island;

/// <summary>The barracks: which fighters join a match by themselves, and when.</summary>
public sealed class Fiche_Champis_Renforts : PlacesSheet<Fiche_Champis_Renforts>
{
    private readonly Tile level = new("island/barracks", Texts.BarracksCaption);
    private readonly Tile nectar = new(Icons.Nectar, Texts.RemainingNectar);
    private readonly Tile nextLevel = new("icons/arrow-green", Texts.AtNextLevel, width: Theme.ContentWidth);
    private readonly Grid timeline = new(spacing: Theme.Gap);
    /// <summary>
    /// Holds the parts of each place that a refresh changes; the index is the place number sent
    /// with the action.
    /// </summary>
    private readonly List<(CardFace Face, Image Plus, Label Moment)> places = [];
    private readonly Button upgrade;

    public Fiche_Champis_Renforts() : base(Texts.Barracks) => parentChoix.With(
        new Row(Theme.Gap) { level, nectar },
        TextPresets.Brown(Texts.BarracksText).AsParagraph(),
        timeline,
        nextLevel,
        upgrade = new("", ButtonColor.Gold, Upgrade, 560, Theme.BigButtonHeight) { Name = "upgrade" });

    public static void AfficherFicheChampisRenforts() => Open();

    protected override void ShowValues()
    {
        level.Value.Text = Texts.LevelX.With("niv", IACCaserne.NivActu);
        nectar.Value.Text = $"{TextPresets.Number(IACCaserne.ElixirDispo)}/{TextPresets.Number(IACCaserne.ElixirUsableActu)}";
        nextLevel.Active = upgrade.IsAvailable = IACCaserne.Upgradable;
        // Worked out before Upgradable is tested, so the rules must also answer for the level
        // after the present one when no upgrade is left.
        nextLevel.Value.Text = DescribeLevel(IACCaserne.NivActu + 1);
        upgrade.Color = Chillies.GetPriceColor(IACCaserne.CoutUpgrade, IACCaserne.CoutUpgradeBaguette);
        if (IACCaserne.Upgradable) upgrade.ShowPrice(Texts.Upgrade, IACCaserne.CoutUpgrade, IACCaserne.CoutUpgradeBaguette);
        else upgrade.Text = Texts.Max;

        // Must come before the loop, which reads FruitsEnPlace by the index of each place. That
        // list therefore needs at least NbFruitsPlacable entries.
        if (places.Count != IACCaserne.NbFruitsPlacable) LayOut(IACCaserne.NbFruitsPlacable);
        foreach (var (place, (face, plus, moment)) in places.Index())
        {
            var fruit = IACCaserne.FruitsEnPlace[place];
            // An id below 1 marks an empty place. A fighter missing from the player's list is
            // still shown, with level 0.
            if (fruit < 1) face.Clear("island/place-empty");
            else face.Show(fruit, isMushroom: false, ModelFruitsJoueur.GetFruitJoueur(fruit)?.niv ?? 0);
            plus.Active = fruit < 1;
            // Rewritten each time because the arrival time depends on the barracks' level, not
            // only on the place.
            moment.Text = Moment(place);
        }
    }

    private static string DescribeLevel(int level) => Texts.BarracksLevel
        .With("nb", Rules.Barracks.GetPlaceCount(level))
        .With("nectar", Rules.Barracks.GetInfoElixir(level).Value)
        .With("temps", Countdown.Duration((int)Rules.Barracks.GetEcartRenforts(level)));

    /// <summary>
    /// The rule gives seconds: 75 becomes 1:15, the same in every language because the culture is
    /// fixed.
    /// </summary>
    private static string Moment(int place) =>
        TimeSpan.FromSeconds(Rules.Barracks.GetArrivalTime(IACCaserne.NivActu, place)).ToString(@"m\:ss", CultureInfo.InvariantCulture);

    private void LayOut(int count)
    {
        timeline.Clear();
        places.Clear();
        // Picks columns that fill the rows evenly: 7 places make 4 + 3, 9 make 5 + 4, and 6 stay
        // in a single row. Counts of 6, 11 and above use six columns.
        timeline.Columns = count is <= 4 or 7 or 8 ? 4 : count is 5 or 9 or 10 ? 5 : 6;
        var width = Theme.ContentWidth / timeline.Columns - 20;
        foreach (var place in Enumerable.Range(0, count))
        {
            var face = new CardFace(width).At(Align.Top);
            var plus = Icons.Create("ui/icon-plus", width * 0.4f);
            var moment = TextPresets.Brown(size: 30).OnOneLine(width).At(Align.Bottom);
            var button = new Element($"place {TextPresets.Number(place)}").OfSize(width, face.Height + 46);
            places.Add((face, plus, moment));
            // The click keeps only the place number. Who stands there is read when the click
            // comes, so buttons need no rebuilding when a fighter changes.
            timeline.Add(button.With(face.With(plus), moment).WhenClicked(() => Replace(place)));
        }
    }

    private void Replace(int place)
    {
        var occupant = IACCaserne.FruitsEnPlace[place];
        // The present occupant's nectar comes back when it is replaced. With 3 left and an
        // occupant that costs 4, a card of up to 7 fits. For an empty place, GetNectarCost is
        // called with the empty id.
        var budget = IACCaserne.ElixirDispo + IACCaserne.GetNectarCost(occupant);
        // The offer to clear is null for an empty place. Cards over the budget are still listed,
        // since the budget is passed as canAfford and not as part of the filter.
        Choose(
            Texts.ChooseReinforcement.With("temps", Moment(place)).With("nb", budget),
            card => Rules.Barracks.fruits_utilisables.Contains(card.id),
            card => Assign(card.id),
            occupant > 0 ? () => Assign(IleCaserne.Empty) : null,
            canAfford: card => IACCaserne.GetNectarCost(card.id) <= budget);

        // Serves both to place a card and, with IleCaserne.Empty, to remove one.
        void Assign(int fruit) => ActionsCaserneRenforts.PlacerFruit(place, fruit, reply => EndAction(IslandRefusal.Of(reply)));
    }

    private void Upgrade() => ActionsCaserneRenforts.UpgradeCaserne(reply =>
    {
        EndAction(IslandRefusal.Of(reply));
        if (IsDestroyed || reply != ResultatUpgradeCaserne.OK) return;

        SoundManager.CallSound(_IDSon.UpgradeCarte);
        level.Icon.Jolt();
    });
}
