/*
 * Shows one farm at a time, chosen by the shared index HomeOtherSprite.ChoixMineFermeActu, with
 * its output and a scrolling list of workers. The arrows move that index and populate the sheet
 * again. The rows are kept from farm to farm: ShowValues adds those that are missing, then gives
 * each one a worker, the next offer to hire, or nothing. Hiring goes through the static
 * AcheteUnTravailleur, whose reply refreshes whichever instance is there.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Home;
using Pellomar.Game.Models;

namespace Pellomar.Game.Island;

/// <summary>The workers of one farm, and the next that can be hired.</summary>
public sealed class Fiche_Champis_MineFerme : IslandSheet<Fiche_Champis_MineFerme>
{
    private readonly Image farm = Icons.Create("", 170).CenteredOn(Align.Left, 230, 8);
    private readonly Label prod = TextPresets.Brown(size: Theme.SectionText).OnOneLine(420).At(Align.Center, 100, 2);
    private readonly Column rows = new(12);
    private readonly List<ItemMine> ouvriers = [];
    private readonly ScrollArea scrollArea;

    public Fiche_Champis_MineFerme() : base("")
    {
        var previous = Button.Square("ui/icon-play", ButtonColor.Violet, () => SwitchFarm(-1)).CenteredOn(Align.Left, 72, 2);
        var next = Button.Square("ui/icon-play", ButtonColor.Violet, () => SwitchFarm(1)).CenteredOn(Align.Right, -72, 2);
        previous.Name = "previous-farm";
        // The same play icon serves both arrows; a scale of -1 in x turns this one to the left.
        previous.Surface.Scale = new(-1, 1);
        next.Name = "next-farm";
        Body.With(
            Frames.Row(height: 170, image: Frames.GoldRow).With(farm, prod, previous, next),
            scrollArea = new ScrollArea(rows).OfSize(Theme.ContentWidth, 920),
            TextPresets.Soft(Texts.HoldToUpgrade).OnOneLine(Theme.ContentWidth));
    }

    /// <summary>
    /// Looked up anew at each use, so it follows the arrows; null when the index lies outside
    /// Champs.
    /// </summary>
    private static IACZoneProduction? Zone => ModelIleAuxChampis.Champs.ElementAtOrDefault(HomeOtherSprite.ChoixMineFermeActu);

    public static void AfficherFicheChampisMinesFermes() => Open();

    public static void AcheteUnTravailleur()
    {
        Log.Write("AcheteUnTravailleur");
        Zone?.AcheterTravailleur(reply =>
        {
            Log.Write($"RetourAcheteUnTravailleur {reply}");
            // The reply may find no sheet. The refresh and any message are then skipped, while the
            // sound of a success still plays.
            instance?.EndAction(IslandRefusal.Of(reply));
            if (reply == RetourAchatTravailleur.OK) SoundManager.CallSound(_IDSon.RireBananeMale);
        });
    }

    protected override void Populate()
    {
        base.Populate();
        scrollArea.GoTo(0);
    }

    protected override void ShowValues()
    {
        var number = HomeOtherSprite.ChoixMineFermeActu + 1;
        Title = Texts.FarmNumber.With("num", number);
        farm.Source = $"island/farm-{TextPresets.Number(number)}";
        if (Zone is not { } zone) return;

        prod.Text = Chillies.PerMinute(zone.ProductionActuelle);

        // A row for each worker, and one for the next.
        while (ouvriers.Count < Math.Min(zone.Places.Count, zone.Travailleurs.FindLastIndex(static worker => worker.NivActu > 0) + 2))
        {
            // If the last hired worker has index 2, the goal is 2 + 2 = 4 rows; with no worker, -1
            // + 2 gives one. Places.Count is the upper limit, so a full farm gets no extra row.
            ouvriers.Add(new(AcheteUnTravailleur, Refresh));
            rows.Add(ouvriers[^1]);
        }

        var toHire = true;
        foreach (var (place, item) in ouvriers.Index())
        {
            if (zone.Travailleurs.ElementAtOrDefault(place) is { NivActu: > 0 } worker)
            {
                item.Init(worker);
                continue;
            }

            // The first free place gets the offer and the later ones get null, which hides them.
            // This also clears rows left by a farm with more workers.
            item.InitAchat(toHire ? zone.Places.ElementAtOrDefault(place) : null);
            toHire = false;
        }
    }

    private void SwitchFarm(int direction)
    {
        // ZoneCount is added before the remainder because -1 % n is -1 in C#: going back from farm
        // 0 gives ZoneCount - 1, the last one.
        HomeOtherSprite.ChoixMineFermeActu = (HomeOtherSprite.ChoixMineFermeActu + direction + IleProduction.ZoneCount) % IleProduction.ZoneCount;
        Populate();
    }
}
