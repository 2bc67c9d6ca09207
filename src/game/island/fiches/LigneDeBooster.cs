/*
 * Builds a row for one booster, with the flask's look and the texts taken from the offer. The
 * caller brings the button and so decides what a press does, then sets the owned count and plays
 * the flask's jump when it wants.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Island;

/// <summary>A booster's flask, what it does, and a button.</summary>
internal sealed class LigneDeBooster : Image
{
    private const float gauche = 176, largeurDuTexte = 400;
    private const int forte = 5;

    private readonly Image fiole;
    private readonly Pastille possedes;

    /// <param name="offre">Null for one that the shop no longer knows.</param>
    public LigneDeBooster(ParamOffreBooster? offre, Bouton bouton) : base(Cadres.LigneCreme, "booster")
    {
        // A missing offer reads as multiplier 1 and duration 0, which gives the small blue flask.
        var force = offre?.multiplicateur ?? 1;
        var duree = offre?.duree ?? 0;
        Fill = Fill.Sliced;
        Size = new(Theme.LargeurContenu, 164);
        // Colour tells strength and size tells duration: a multiplier of 5 lasting exactly 3600 is
        // pink but still 108 wide.
        fiole = Icones.Creer(force >= forte ? "ile/booster-rose" : "ile/booster-bleu", duree > 3600 ? 140 : 108).CentreSur(Align.Left, 88, 4);
        possedes = new Pastille(Pastille.Verte).CentreSur(Align.Left, 138, -36);
        this.Avec(
            fiole,
            possedes,
            Typo.Brun(Textes.BoosterEffet.Avec("nb", force), 42).SurUneLigne(largeurDuTexte).AGauche().A(Align.Left, gauche, 26),
            Typo.Doux(Textes.BoosterDuree.Avec("temps", CompteARebours.Duree(duree)), Theme.TexteCorps)
                .SurUneLigne(largeurDuTexte).AGauche().A(Align.Left, gauche, -24),
            bouton.CentreSur(Align.Right, -24 - bouton.Width / 2, 2));
    }

    /// <summary>
    /// Zero or less is handed on as -1, the badge's value for nothing to count.
    /// </summary>
    public int Possedes { set => possedes.Nombre = value > 0 ? value : -1; }

    public void Feter() => fiole.Sursauter();
}
