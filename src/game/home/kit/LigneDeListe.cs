using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>The row of a player or a clan: rank, banner, a name over a caption, and cups at its right end.</summary>
public class LigneDeListe : Image
{
    private const float bord = 20;
    private static readonly string[] medailles = ["icones/medaille-or", "icones/medaille-argent", "icones/medaille-bronze"];

    private readonly Pastille medaille = new(medailles[0], 92);
    private readonly Label rang = Typo.Brun(taille: Theme.TexteNom).SurUneLigne(84);
    private readonly Label nom = Typo.Brun(taille: Theme.TexteNom).AGauche().Brut();
    private readonly Label detail = Typo.Doux().AGauche().Brut();

    /// <param name="reserve">Room kept free before the cups, for what the owner adds.</param>
    public LigneDeListe(float largeur = Theme.LargeurContenu, bool avecRang = true, bool avecFagnon = true, float reserve = 0)
        : base(Cadres.LigneCreme, "ligne")
    {
        Fill = Fill.Sliced;
        Size = new(largeur, Theme.HauteurLigne);

        var x = bord;
        if (avecRang)
        {
            this.Avec(medaille.CentreSur(Align.Left, x + 44, 3), rang.CentreSur(Align.Left, x + 44, 3));
            x += 96;
        }

        Add(Fagnon.A(Align.Left, x, 3));
        Fagnon.Active = avecFagnon;
        x += avecFagnon ? Fagnon.Width + Theme.Ecart : 8;

        var place = largeur - x - Coupes.Width - reserve - 2 * bord;
        this.Avec(nom.SurUneLigne(place).A(Align.Left, x), detail.SurUneLigne(place).A(Align.Left, x, -20), Coupes.A(Align.Right, -bord, 3));
    }

    public Fagnon Fagnon { get; } = new(88);

    public Compteur Coupes { get; } = new(Icones.Coupe, 216);

    /// <summary>From 1; the first three get their medal. 0 leaves the place empty.</summary>
    public int Rang
    {
        set
        {
            medaille.Active = value is >= 1 and <= 3;
            rang.Active = value > medailles.Length;
            rang.Text = medaille.Texte = Typo.Nombre(value);
            if (medaille.Active) medaille.Source = medailles[value - 1];
        }
    }

    /// <param name="fond">One of the rows of <see cref="Cadres"/>.</param>
    public void Montrer(string? titre, string? legende, string fond = Cadres.LigneCreme)
    {
        Source = fond;
        nom.Text = titre ?? "";
        nom.Y = string.IsNullOrEmpty(legende) ? 4 : 21;
        detail.En(fond == Cadres.LigneMoi ? Palette.LectureBleue : Palette.LectureDouce).Text = legende ?? "";
    }
}
