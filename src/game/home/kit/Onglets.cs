using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>Tabs side by side on a gold line; the chosen one is gold.</summary>
public sealed class Onglets : Element
{
    private readonly List<(Image Fond, Label Legende, Pastille Pastille)> onglets = [];

    /// <param name="auChoix">Told the number of a tab that is clicked, unless it is the chosen one.</param>
    public Onglets(IReadOnlyList<string> titres, Action<int> auChoix, float largeur = Theme.LargeurContenu) : base("onglets")
    {
        const float filet = 12, bord = 8;
        var pas = (largeur - 2 * bord) / titres.Count;
        Size = new(largeur, Theme.HauteurOnglet + filet);
        foreach (var (i, titre) in titres.Index())
        {
            var legende = Typo.Blanc(titre, Theme.TexteNom).SurUneLigne(pas - 64);
            var fond = new Image { Fill = Fill.Sliced, Name = "onglet" }.De(pas - 6, Theme.HauteurOnglet + 6);
            Add(fond.A(Align.Bottom, (i + 0.5f) * pas + bord - largeur / 2, filet - 6).Avec(legende).Cliquable(() => Cliquer(i, auChoix)));
            onglets.Add((fond, legende, Pastille.Sur(fond)));
        }

        Add(new Image("cadres/filet") { TakesInput = false }.De(largeur, 16).A(Align.Bottom));
        Choisi = 0;
    }

    /// <summary>Setting it tells nobody.</summary>
    public int Choisi
    {
        get;
        set
        {
            field = value;
            foreach (var (i, (fond, legende, _)) in onglets.Index())
            {
                fond.Source = i == value ? "cadres/onglet-actif" : "cadres/onglet";
                legende.En(i == value ? Palette.Blanc : Palette.Legende).Y = i == value ? -2 : -9;
            }
        }
    }

    /// <summary>While true, clicks change nothing: an answer is awaited.</summary>
    public bool Figes { get; set; }

    public Pastille PastilleDe(int onglet) => onglets[onglet].Pastille;

    private void Cliquer(int onglet, Action<int> auChoix)
    {
        if (Figes || onglet == Choisi) return;

        Choisi = onglet;
        auChoix(onglet);
    }
}
