/*
 * Shows one of four rankings, picked by the tab and the toggle, in a list that reuses its rows. A
 * choice runs through ShowCurrent, which asks Load for the data, and Show, which binds the rows to
 * it. Loading is set by Load and cleared by Show, and holds back further choices in between.
 */
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Web;
using static Pellomar.Game.Models.ModelClassement;

namespace Pellomar.Game.Home.Social;

/// <summary>The best players and clans, of the country and of the world. It comes back as it was after the sheet that a row opens.</summary>
public sealed class GestionFicheClassement : Sheet<GestionFicheClassement>
{
    private const int justNow = 5;

    private readonly Tabs tabs;
    private readonly Toggle scope;
    private readonly RecyclingList<ItemClassement> list;
    private readonly Label LastMaj = TextPresets.Soft().OnOneLine(Theme.ContentWidth).OfSize(Theme.ContentWidth, 40);

    /// <summary>
    /// Does nothing until Show replaces it, so the list can be built before there is any ranking.
    /// </summary>
    private Action<ItemClassement, int> fillRow = (_, _) => { };
    private bool local, reinit;

    public GestionFicheClassement() : base(Texts.Rankings)
    {
        tabs = new([Texts.PlayerRanking, Texts.ClanRanking], _ => ShowCurrent());
        scope = new(Texts.CountryRanking, Texts.WorldRanking, world => ChooseScope(!world));
        scope.Show(right: true);
        list = new(() => new(this), (row, k) => fillRow(row, k));
        Body.With(tabs, scope, list.OfSize(Theme.ContentWidth, 950), LastMaj);
    }

    /// <summary>
    /// The lock of the tabs is the loading state itself; the toggle has no lock here, so
    /// ChooseScope checks this property.
    /// </summary>
    private bool Loading { get => tabs.IsLocked; set => tabs.IsLocked = value; }

    /// <param name="reinit">It comes back from a profile or a clan.</param>
    public static void AfficherFicheClassement(bool reinit = false) => Open(sheet => sheet.reinit = reinit, viaLeft: reinit);

    public static void CloseFicheEver()
    {
        InClassement = false;
        CloseFiche();
    }

    protected override void Populate()
    {
        InClassement = true;
        // Without a new load, the tab, the scope and the rows remain as the player left them.
        if (reinit) return;

        Load(GetRankingNumber(clubs: false, isLocal: false), ShowCurrent);
    }

    protected override void Leave() => CloseFicheEver();

    protected override void OnClosing() => HomeCombatDefile.ManageScroller(true);

    /// <summary>
    /// Players of the world are 0, of the country 1; clans of the world are 2, of the country 3.
    /// </summary>
    private static int GetRankingNumber(bool clubs, bool isLocal) => (clubs ? 2 : 0) + (isLocal ? 1 : 0);

    private static string DescribeUpdate(int time) => ModelPrincipal.GetTempsPasseFrom(time) < justNow
        ? Texts.UpdatedJustNow
        : Texts.UpdatedAgo.With("t", Dates.Since(time));

    private void ChooseScope(bool wantsLocal)
    {
        // The scope must not change during a load: the callback in ShowCurrent reads local when
        // the answer arrives, and would otherwise show a ranking that was not the one requested.
        if (Loading || wantsLocal == local) return;

        local = wantsLocal;
        scope.Show(right: !local);
        ShowCurrent();
    }

    private void ShowCurrent()
    {
        var clubs = tabs.SelectedIndex == 1;
        Load(GetRankingNumber(clubs, local), () =>
        {
            if (clubs) Show(local ? ClassementClubLocal : ClassementClubMondial, static (row, k, club) => row.MajItem(k, club));
            else Show(local ? ClassementJoueurLocal : ClassementJoueurMondial, static (row, k, player) => row.MajItem(k, player));
        });
    }

    /// <summary>
    /// The chain of next must end in Show, or the tabs stay locked.
    /// </summary>
    private void Load(int numero, Action next)
    {
        Loading = true;
        LastMaj.Text = "";
        list.ShowWaiting();
        ActionsMenu.GetClassement(numero, () =>
        {
            if (!IsDestroyed) next();
        });
    }

    private void Show<T>(Classement<T> ranking, Action<ItemClassement, int, T> updateItem)
    {
        // The rows are filled by index as the list scrolls, so they read from this copy, whose
        // length matches the count given to the list.
        T[] elements = [.. ranking.Elements];
        // Set before list.Show, which needs it to fill rows with the new ranking.
        fillRow = (row, k) => updateItem(row, k, elements[k]);
        list.GoTo(0);
        list.Show(elements.Length, ifEmpty: Texts.EmptyRanking);
        LastMaj.Text = ranking.HeureMaj > 0 ? DescribeUpdate(ranking.HeureMaj) : "";
        Loading = false;
    }
}
