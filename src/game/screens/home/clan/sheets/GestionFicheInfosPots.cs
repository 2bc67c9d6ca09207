/*
 * Shows the level of the clan's pot, its gauge, a countdown and the members ranked by the stars
 * they brought. The sheet opens with only a waiting list; AfficherInfos, called once ModelInfoClub
 * has its figures, fills in the rest through InitialiserPopUp and does nothing if the sheet is not
 * open. At the weekend it shows the harvest under way, on other days the last one. ItemInfoPot
 * draws the rows and supplies the star count they are sorted by.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Clan;

/// <summary>How full the clan's pot is, or was last weekend, and who brought the stars.</summary>
public sealed class GestionFicheInfosPots : Sheet<GestionFicheInfosPots>
{
    /// <summary>
    /// In seconds: 604800.
    /// </summary>
    private const int week = 7 * 86400;
    private const float left = 270, textsWidth = 590;

    private readonly Label TxtPotDeClub = TextPresets.White(size: Theme.SectionText).OnOneLine(textsWidth);
    private readonly Label TxtTemps = TextPresets.Lilac(size: Theme.BodyText).OnOneLine(textsWidth);
    private readonly Label TxtResultats = TextPresets.Brown(size: Theme.NameText).OnOneLine(Theme.ContentWidth);
    private readonly Label TxtTotalCollect = TextPresets.Soft().OnOneLine(Theme.ContentWidth);
    private readonly Gauge RemplissageJauge = new(textsWidth - 40, Gauge.Gold, Icons.Star);
    private readonly RecyclingList<ItemInfoPot> list;
    private ResultatRechercheClub? _club;
    /// <summary>
    /// The rows are drawn by index from this array, so it must be replaced before list.Show
    /// receives its length.
    /// </summary>
    private ResultatRechercheClub_InfoJoueur[] itemsTries = [];

    public GestionFicheInfosPots() : base(Texts.ChestTitle)
    {
        list = new(
            () => new() { Clicked = SetAside, ClickedBack = () => ComeBack() },
            (row, i) => row.GenereItem(i + 1, itemsTries[i], _club));
        Body.With(
            Frames.Panel(Theme.ContentWidth, 280).With(
                Frames.Halo(280, Palette.MauveHalo).CenteredOn(Align.Left, 150),
                Icons.Create(PotZone.Pot, 220).CenteredOn(Align.Left, 150, 4),
                TxtPotDeClub.At(Align.Left, left, 74),
                RemplissageJauge.At(Align.Left, left + 28),
                TxtTemps.At(Align.Left, left, -68)),
            new Column { TxtResultats, TxtTotalCollect },
            list.OfSize(Theme.ContentWidth, 6.4f * Theme.RowStep));
    }

    /// <summary>Opens it, waiting for <see cref="AfficherInfos"/>.</summary>
    public static void AfficherFicheInfosPots(ResultatRechercheClub club) => Open(sheet => sheet._club = club);

    public static void AfficherInfos()
    {
        if (isOpened) instance!.InitialiserPopUp();
    }

    protected override void Populate() => list.ShowWaiting();

    private void InitialiserPopUp()
    {
        var weekEnd = ModelInfoClub.mode_weekend;
        // Comes before any clubs_pot field is read, since outside the weekend the figures below
        // are to be those of the last one.
        if (!weekEnd) ModelInfoClub.RecupInfoPotLastWeekend();

        TxtPotDeClub.Text = $"{Texts.ClanPot} {TextPresets.Colorize(PotZone.FormatLevel(ModelInfoClub.clubs_pot_level), Palette.Accent)}";
        TxtResultats.Text = weekEnd ? Texts.ChestCurrentHarvest : Texts.ChestLastHarvest;
        TxtTotalCollect.Text = Texts.ChestStars.With("nb", ModelInfoClub.clubs_pot_somme);
        RemplissageJauge.Show(ModelInfoClub.clubs_pot_current, ModelInfoClub.clubs_pot_target);
        // Set after Show, so that an empty pot gives an empty gauge whatever its target.
        if (ModelInfoClub.clubs_pot_current == 0) RemplissageJauge.Fraction = 0;

        var start = ModelInfoClub.clubs_pot_debut;
        // At the weekend the countdown runs to the pot's end. Otherwise it runs to clubs_pot_debut
        // if that is still ahead, or to one week after it: with a start of 1000000, the deadline
        // is 1000000 at time 900000 but 1604800 at time 1300000.
        var deadline = weekEnd ? ModelInfoClub.clubs_pot_fin : ModelPrincipal.GetTempsRestantTo(start) > 0 ? start : start + week;
        var words = weekEnd ? Texts.ChestIsStillFilling : Texts.NextChestIn;
        TxtTemps.CountDown(deadline, remaining => $"{words} {TextPresets.Colorize(Texte.ToTimeMinSec(remaining), Palette.Accent)}");

        var members = _club?.joueurs ?? [];
        // Keeps only members who were in the clan for that weekend. The sort is stable, so equal
        // stars leave members in the order of joueurs. Without a club the array is empty and the
        // list shows PotWithoutParticipants.
        itemsTries = [.. members.Where(static member => ModelInfoClub.WasJoueurInClanForWE(member.no_joueur))
            .OrderByDescending(ItemInfoPot.GetStars)];
        list.Show(itemsTries.Length, Texts.PotWithoutParticipants);
        list.GoTo(0);
    }
}

/// <summary>A member, with the stars brought to the pot in place of cups.</summary>
public sealed class ItemInfoPot : MemberRow
{
    public ItemInfoPot() => Cups.Icon.Source = Icons.Star;

    /// <summary>The stars that a member brought to the pot; 0 for one who has left meanwhile.</summary>
    public static int GetStars(ResultatRechercheClub_InfoJoueur member) => ModelInfoClub.GetJoueurByID(member.no_joueur)?.pot_club_etoile ?? 0;

    /// <summary>
    /// Uses the same GetStars as the sort, so the number on a row is the one that ranks it.
    /// </summary>
    protected override void AfficherDonneesSupplementaires(ResultatRechercheClub_InfoJoueur member) => Cups.Value = GetStars(member);
}
