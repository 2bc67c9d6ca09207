/*
 * Draws the mushroom island as a home page, with buildings that open sheets, wandering mushrooms
 * and the island's own header. The constructor lays everything out once. UpdatePage brings in the
 * header and asks for the island's data, and OnPageQuit ends that phase. Between the two, OnUpdate
 * keeps the badges current and calls Collect again whenever collectInterval has passed.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Island;

/// <summary>The page of the mushroom island.</summary>
public sealed class HomeOtherSprite : AbsPageHomeSprite
{
    /// <summary>
    /// belowTitle is the height kept free above the scenery: 140 for the bar and 230 for the title
    /// and tagline, 370 in all.
    /// </summary>
    private const float sceneryWidth = 1080, sceneryHeight = 1360, belowTitle = HeaderIleAuxChampis.FixedHeight + 230;

    /// <summary>Only the server counts the harvest: while the page is shown, it is asked this often.</summary>
    private const float collectInterval = 5;

    private readonly HeaderIleAuxChampis header = new();
    private readonly Element scenery = Arrange.Zone(sceneryWidth, sceneryHeight);
    /// <summary>
    /// These three are fields because UpdateBadges writes to them; the other buildings aren't
    /// touched after the constructor.
    /// </summary>
    private readonly Building UnPots = Build("pots", Texts.Greenhouse, Fiche_Champis_Pots.AfficherFicheChampisPots);
    private readonly Building UnSceptre = Build("sceptre", Texts.TrainingCamp, Fiche_Champis_Sceptre.AfficherFicheChampisSceptres);
    private readonly Building MesBoosters = Build("my-boosters", Texts.MyBoosters, FicheMesBoosters.AfficherFicheMesBoosters, 210);
    private bool isShown;
    private float nextCollect;

    public HomeOtherSprite() : base(Island)
    {
        var boosterShop = Build("booster-stall", Texts.BuyBoosters, FicheAchatBooster.AfficherFicheBooster, 210);
        // Listed from back to front: the ground first, then by foot from 368 to 1016, so that what
        // stands nearer covers what is behind it. This is why farm 2 comes before farm 1. Keep
        // that order when adding something.
        var island = Arrange.Zone(sceneryWidth, sceneryHeight).With(
            new Image("island/ground") { TakesInput = false }.OfSize(1040, 1130).At(Align.Top, 0, -200),
            Put(Build("castle", Texts.Castle, Fiche_Champis_Chateau.AfficherFicheChampisChateau, 420), 0, 368),
            Put(Build("barracks", Texts.Barracks, Fiche_Champis_Renforts.AfficherFicheChampisRenforts), -350, 596),
            Put(UnSceptre, 348, 596),
            CreateWalker(mushroom: 4, -172, 730, start: 0),
            Put(UnPots, 0, 736),
            CreateWalker(mushroom: 9, 172, 820, start: 0.4f),
            Put(CreateFarm(0), -344, 896),
            Put(CreateFarm(2), 344, 896),
            Put(CreateFarm(1), 0, 1016));
        scenery.With(island.Float(), CreateIslet(MesBoosters, -362), CreateIslet(boosterShop, 362));

        // Comes to -240, which is 100 below the bar. The tagline sits at -338, still within the
        // 370 that belowTitle keeps free.
        var title = -HeaderIleAuxChampis.FixedHeight - 100;
        Zone.With(
            scenery,
            TextPlate.Signboard(Texts.IslandTitle, maxWidth: 660).CenteredOn(Align.Top, 0, title),
            TextPresets.White(Texts.IslandTagline, 32).OnOneLine(Theme.PageWidth).CenteredOn(Align.Top, 0, title - 98),
            Button.Square("ui/icon-info", ButtonColor.Blue, Explain, 88).CenteredOn(Align.TopRight, -80, title));
        Content.Add(header.Owner);
        // Gives the scenery its first scale and position, without waiting for a change of
        // resolution.
        OnResolutionChanged();
    }

    /// <summary>The farm that the production sheet shows, from 0.</summary>
    public static int ChoixMineFermeActu { get; set; }

    public override void UpdatePage(bool changed)
    {
        // Without a change of page there is nothing to slide in, and the timer in OnUpdate takes
        // care of loading.
        if (!changed) return;

        isShown = true;
        header.Show(animated: true);
        Collect();
    }

    public override void OnPageQuit()
    {
        // Stops both the badges and the regular loading in OnUpdate.
        isShown = false;
        header.Hide(animated: true);
    }

    /// <summary>The island lies in the middle of the room under its title, and shrinks where that is low.</summary>
    public override void OnResolutionChanged()
    {
        // A zone 1390 high leaves 1020 for scenery of 1360, so the scale is 0.75. From 1730
        // upwards it stays at 1.
        scenery.Scale = new(Math.Min(1, (Zone.Height - belowTitle) / sceneryHeight));
        // Half the reserved height, 185 downwards, puts the centre in the middle of the space left
        // under the title.
        scenery.Y = -belowTitle / 2;
    }

    protected override void OnUpdate()
    {
        if (!isShown) return;

        // Done on every update because pots and trainings become ready by the clock, without any
        // reply.
        UpdateBadges();
        // While a request or a pot's opening holds this back, nextCollect stays in the past, so
        // loading follows on the first free update.
        if (Time.Now >= nextCollect && !ControllerExternalData.IsBusy && !AnimationOuverturePot.IsInProgress) Collect();
    }

    private static void Explain() => GestionFicheDialogueLongue.AfficherFicheDialogue(Texts.IslandTitle, Texts.IslandText, Texts.Continue);

    /// <summary>
    /// IsLoaded is tested at the click, not when the building is made, so the same button works as
    /// soon as the data has arrived.
    /// </summary>
    private static Building Build(string drawing, string name, Action open, float width = 280) => new(drawing, name, () =>
    {
        if (ModelIleAuxChampis.IsLoaded) open();
        else AffichageInfos.AfficheMessage(Texts.IslandStillLoading);
    }, width);

    /// <summary>
    /// Zones count from 0 but pictures and names from 1: zone 2 is shown as farm 3. The choice is
    /// stored before the sheet opens, because the sheet shows the farm it names.
    /// </summary>
    private static Building CreateFarm(int zone) => Build($"farm-{TextPresets.Number(zone + 1)}", Texts.FarmNumber.With("num", zone + 1), () =>
    {
        ChoixMineFermeActu = zone;
        Fiche_Champis_MineFerme.AfficherFicheChampisMinesFermes();
    });

    /// <summary>Places something with its foot this far below the top of the scenery.</summary>
    private static T Put<T>(T item, float x, float foot) where T : Element => item.CenteredOn(Align.Top, x, item.Height / 2 - foot);

    private static Element CreateIslet(Building building, float x)
    {
        var islet = Arrange.Zone(240, 290).With(
            new Image("island/islet") { TakesInput = false }.OfSize(250, 142).At(Align.Bottom), Put(building, 0, 196));
        // The left and right islets get different phases so that they don't bob in step.
        islet.At(Align.Bottom, x, 16).Add(new Sway { Travel = new(0, 8), Phase = x < 0 ? 0.3f : 0.65f });
        return islet;
    }

    private static Image CreateWalker(int mushroom, float x, float foot, float start)
    {
        var walker = Put(Icons.Create(CardFace.GetPicture(mushroom, isMushroom: true), 88), x, foot);
        // Two sways work together: a slow drift with a period of 7 and a quick rocking of 0.7, ten
        // rockings to a drift. The start value keeps the two walkers apart.
        walker.Add(new Sway { Period = 7, Phase = start, Travel = new(6, 26) });
        walker.Add(new Sway { Period = 0.7f, Phase = start, Angle = 6 });
        return walker;
    }

    private void Collect()
    {
        // Set even if Load returns without sending, for example while a save waits; the next try
        // then comes a full interval later, not on the next update.
        nextCollect = Time.Now + collectInterval;
        ModelIleAuxChampis.Load();
    }

    private void UpdateBadges()
    {
        // One timestamp for the whole pass, so all pots and slots are judged at the same moment.
        var now = ModelPrincipal.GetTimeStamp();
        int pots = 0, trainees = 0, boosters = 0;
        foreach (var pot in IACFermeAuxChampis.Pots) pots += pot.GetState(now) == EtatPotChampi.OUVRABLE ? 1 : 0;
        foreach (var slot in IACCampEntrainement.Slots) trainees += slot.GetState(now) == EtatSlotEntrainement.PRET ? 1 : 0;
        // Entries are amounts, so 2, 0 and 1 give a badge of 3, whereas pots and trainees count
        // one for each ready place.
        foreach (var count in ModelIleAuxChampis.ListeBoosters) boosters += count;
        UnPots.ShowBadge(pots);
        UnSceptre.ShowBadge(trainees);
        MesBoosters.ShowBadge(boosters);
    }
}
