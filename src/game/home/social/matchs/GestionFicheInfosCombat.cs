using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Social;

/// <summary>One match of the clan's chat.</summary>
public sealed class GestionFicheInfosCombat : Fiche<GestionFicheInfosCombat>
{
    private readonly ResumeDeMatch resume;

    private ModelInfoDuel datas = new();

    public GestionFicheInfosCombat() : base(Textes.DuelResultat) => Corps.Add(resume = new(this));

    public static void AfficherFicheInfosCombat(ModelInfoDuel? duel)
    {
        if (duel is { moi: not null, adversaire: not null }) Ouvrir(fiche => fiche.datas = duel);
    }

    // Friends play with all cards at one level.
    protected override void Remplir() => resume.Montrer(datas, avecNiveaux: datas.typeDePartie != TypeDePartie.ami);
}
