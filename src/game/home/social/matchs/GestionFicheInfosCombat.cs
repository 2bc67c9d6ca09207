using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Social;

/// <summary>One match of the clan's chat.</summary>
public sealed class GestionFicheInfosCombat : Fiche<GestionFicheInfosCombat>
{
    private readonly ResumeDeMatch resume;

    private ModelInfoDuel datas = new();
    private bool enCours;

    public GestionFicheInfosCombat() => Corps.Add(resume = new(this));

    /// <param name="enCours">It has no result yet.</param>
    public static void AfficherFicheInfosCombat(ModelInfoDuel? duel, bool enCours = false)
    {
        if (duel is not { moi: not null, adversaire: not null }) return;

        Ouvrir(fiche =>
        {
            fiche.datas = duel;
            fiche.enCours = enCours;
        });
    }

    protected override void Remplir()
    {
        Titre = enCours ? Textes.DuelEnCours : Textes.DuelResultat;

        // Friends play with all cards at one level.
        resume.Montrer(datas, avecNiveaux: datas.typeDePartie != TypeDePartie.ami, enCours);
    }
}
