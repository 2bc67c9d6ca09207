using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Social;

/// <summary>
/// The player's last matches, the latest first. They are fetched once in a home, and the list stays as the player left it.
/// </summary>
public sealed class GestionFicheHisto : Sheet<GestionFicheHisto>
{
    private readonly RecyclingList<ItemHisto> list;

    private ModelInfoDuel[] matches = [];

    public GestionFicheHisto() : base(Texts.MyMatches)
    {
        list = new(() => new(this), (row, i) => row.InitItemHisto(matches[i]), step: MatchSummary.FixedHeight + Theme.Gap);
        Body.Add(list.OfSize(Theme.ContentWidth, Theme.MaxContentHeight));
    }

    public static void AfficherFicheHisto() => Open();

    protected override void Populate()
    {
        list.ShowWaiting();
        MenuViewSprite.GetHistoriqueParties(ShowDatasHisto);
    }

    protected override void OnClosing() => HomeCombatDefile.ManageScroller(true);

    private void ShowDatasHisto()
    {
        if (IsDestroyed) return;

        matches = [.. Enumerable.Reverse(ModelHistoriqueParties.historique)];
        list.Show(matches.Length, ifEmpty: Texts.NoMatches);
    }
}
