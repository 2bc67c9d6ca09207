using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Social;

/// <summary>One match of the clan's chat.</summary>
public sealed class GestionFicheInfosCombat : Sheet<GestionFicheInfosCombat>
{
    private readonly MatchSummary summary;

    private ModelInfoDuel datas = new();
    private bool inProgress;

    public GestionFicheInfosCombat() => Body.Add(summary = new(this));

    /// <param name="inProgress">It has no result yet.</param>
    public static void AfficherFicheInfosCombat(ModelInfoDuel? duel, bool inProgress = false)
    {
        if (duel is not { moi: not null, adversaire: not null }) return;

        Open(sheet =>
        {
            sheet.datas = duel;
            sheet.inProgress = inProgress;
        });
    }

    protected override void Populate()
    {
        Title = inProgress ? Texts.CurrentDuel : Texts.DuelResult;

        // Friends play with all cards at one level.
        summary.Show(datas, withLevels: datas.typeDePartie != TypeDePartie.ami, inProgress);
    }
}
