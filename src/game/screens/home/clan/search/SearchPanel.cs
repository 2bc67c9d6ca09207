/*
 * Lays out the search form and holds its criteria, but leaves the search itself to the callbacks
 * given to the constructor. The steppers and the country selector replace Filters, whose setter
 * rewrites the number labels. HomeClanSprite calls Restart whenever it opens the search, sets
 * IsAdvanced to switch forms, and reads ClanName and Filters when a search starts. Restart must
 * run before the panel is first seen, as it fills the labels and hides one of the two overlapping
 * forms.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Clan;

/// <summary>The clan search, above its results: the offer to found a clan, the name to look for, and the filters.</summary>
public sealed class SearchPanel : Element
{
    /// <summary>
    /// The advanced form needs 364 + 432 + 28 = 824. Both heights count from the top of the panel,
    /// whose own height is set to 0 in the constructor.
    /// </summary>
    public const float BaseHeight = 476, AdvancedHeight = filtersTop + filtersHeight + 28;

    private const float filtersTop = 364, filtersHeight = 432, buttonWidth = 280;

    private readonly Field inputNomClubRecherche =
        new(Texts.SearchClanName, TextLimits.ClanName, Theme.PageWidth - buttonWidth - Theme.Gap);

    private readonly Button BoutonCreerClan;
    private readonly Label TxtOU = TextPresets.White(Texts.ClanOr, Theme.NameText);
    private readonly Label otherClans = TextPresets.White(Texts.OtherClans, Theme.TitleText).OnOneLine(800).AlignedLeft();
    private readonly Element parentBaseRecherche = Arrange.Zone(Theme.PageWidth, FormRows.Height);
    private readonly Image parentAdvancedRecherche = Frames.Box(Theme.PageWidth, filtersHeight);
    private readonly Label NomPays = TextPresets.Brown(), Membresfromtxt = TextPresets.Brown();
    private readonly Label MembresToTxt = TextPresets.Brown(), NBpointMinTxt = TextPresets.Brown();

    public SearchPanel(Action search, Action createClan, Action openFilters, Action closeFilters) : base("search")
    {
        const float membersWidth = 276;
        BoutonCreerClan = new(Texts.CreateAClan, ButtonColor.Gold, createClan, 640, Theme.BigButtonHeight) { Icon = "ui/icon-plus" };
        // Sending from the keyboard and clicking the button share the local Search, so both close
        // the keyboard before the search begins.
        inputNomClubRecherche.InputBox.OnTextSend = Search;
        parentBaseRecherche.With(
            TextPresets.White(Texts.AdvancedSearch).OnOneLine(680).AlignedRight().At(Align.Right, -buttonWidth - 24, 3),
            new Button(Texts.SearchShow, ButtonColor.Violet, openFilters, buttonWidth, FormRows.Height)
                .CenteredOn(Align.Right, -buttonWidth / 2));
        // Each stepper reads Filters at the moment of the click and assigns the changed copy back,
        // so steps add up and the labels follow.
        parentAdvancedRecherche.With(
            new Column(12)
            {
                TextPresets.Brown(Texts.AdvancedSearchTitle, Theme.NameText).Within(800, 60),
                FormRows.CreateCountryRow(Texts.SearchCountry, NomPays, Texts.SearchChoose, ChooseCountry),
                FormRows.CreateRow(
                    Texts.SearchMembers,
                    FormRows.CreateStepper("from", Membresfromtxt, direction => Filters = Filters.ChangeMembersFrom(direction), membersWidth),
                    TextPresets.Soft(Texts.SearchTo).OnOneLine(40),
                    FormRows.CreateStepper("to", MembresToTxt, direction => Filters = Filters.ChangeMembersTo(direction), membersWidth)),
                FormRows.CreateRow(
                    Texts.SearchMinCups,
                    FormRows.CreateStepper("cups", NBpointMinTxt, direction => Filters = Filters.ChangeMinimumPoints(direction))),
            }.At(Align.Center, 0, 6),
            Button.ForClosing(closeFilters).CenteredOn(Align.TopRight, -44, -44));
        CreerClubParent.With(
            BoutonCreerClan.CenteredOn(Align.Top, 0, -104),
            TxtOU.CenteredOn(Align.Top, 0, -206),
            otherClans.At(Align.TopLeft, 180, -68),
            inputNomClubRecherche.At(Align.TopLeft, 0, -248),
            new Button(Texts.Search, ButtonColor.Blue, Search, buttonWidth).CenteredOn(Align.TopRight, -buttonWidth / 2, -296),
            parentBaseRecherche.At(Align.Top, 0, -filtersTop),
            parentAdvancedRecherche.At(Align.Top, 0, -filtersTop));
        this.OfSize(Theme.PageWidth, 0).Add(CreerClubParent.At(Align.Top));

        void Search()
        {
            inputNomClubRecherche.InputBox.CloseKeyboard();
            search();
        }
    }

    public Element CreerClubParent { get; } = Arrange.Zone(Theme.PageWidth, BaseHeight);

    public string ClanName => inputNomClubRecherche.Text;

    public SearchFilters Filters
    {
        // The initialiser below fills the backing field without running the setter, so the labels
        // stay unwritten until Filters is first assigned.
        get;
        private set
        {
            field = value;
            // Only the label is raised: a minimum of 0 reads as 1, while the search still receives
            // 0. In the same way a maximum of 1 reads as 2.
            Membresfromtxt.Text = TextPresets.Number(Math.Max(1, value.NbFromMembers));
            MembresToTxt.Text = TextPresets.Number(Math.Max(2, value.NbToMembers));
            NBpointMinTxt.Text = TextPresets.Number(value.NbMinCoupes);
        }
    } = new();

    public bool IsAdvanced
    {
        // The short row and the filters box hang at the same height, so one must be hidden
        // whenever the other shows.
        set
        {
            parentAdvancedRecherche.Active = value;
            parentBaseRecherche.Active = !value;
        }
    }

    /// <summary>
    /// Back to the short form. The range of members widens by one each way; the country stays chosen, though no longer named.
    /// </summary>
    public void Restart(bool canCreateClan)
    {
        // Stopped before X is reset, or a movement still under way could carry the offer off
        // again.
        CreerClubParent.KillTweens();
        CreerClubParent.X = 0;
        // AffCreerClubParent may have hidden the offer while a clan's sheet was open.
        CreerClubParent.Active = true;
        IsAdvanced = false;
        // A member who is only looking around gets the heading for other clans in place of the
        // button and the word under it.
        BoutonCreerClan.Active = TxtOU.Active = canCreateClan;
        otherClans.Active = !canCreateClan;
        // Even when both ends are already at their limits, as with the starting 0 to 50, this
        // assignment is needed: it runs the setter, which writes the labels.
        Filters = Filters.ChangeMembersFrom(-1).ChangeMembersTo(1);
        NomPays.Text = Texts.AllCountries;
    }

    private void ChooseCountry() => GestionSelectionPays.AppelSelecteurPays(AssignePaysRecherche);

    private void AssignePaysRecherche(string? code)
    {
        // Without a code, the earlier choice and its name stay as they are.
        if (code is null) return;

        Filters = Filters with { PaysChoixRecherche = code };
        // The Filters setter writes only the numbers, so the country's name has to be set here.
        NomPays.Text = FormRows.GetCountryName(code);
    }
}
