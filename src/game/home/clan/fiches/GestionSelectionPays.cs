/*
 * Lets the player pick a country and hands its code to the action given to AppelSelecteurPays. A
 * click on a row and leaving the sheet both end in AssignationPays, which closes the sheet and
 * then calls that action.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Clan;

/// <summary>The countries as the server lists them: one click chooses.</summary>
public sealed class GestionSelectionPays : Fiche<GestionSelectionPays>
{
    private const float pas = 100, lignesEnVue = 11.4f;

    private readonly ListeRecyclee<Item_ListePays> liste;
    private List<ModelPays> pays = [];
    private Action<string?>? retour;

    public GestionSelectionPays() : base(Textes.ChoisirUnPays)
    {
        liste = new(static () => new(pas - 6), (ligne, i) => ligne.Montrer(pays[i]), pas);
        Corps.Add(liste.De(Theme.LargeurContenu, lignesEnVue * pas));
    }

    /// <param name="after">Told the country's code; null when the player has chosen none.</param>
    public static void AppelSelecteurPays(Action<string?> after) => Ouvrir(fiche => fiche.retour = after);

    public static void AssignationPays(string? code)
    {
        // When the sheet is not open the call is ignored, and the action is not told.
        if (instance is not { opened: true } fiche) return;

        fiche.Fermer();
        fiche.retour?.Invoke(code);
    }

    protected override void Remplir()
    {
        pays = ModelPays.ListePays;
        liste.Montrer(pays.Count, Textes.AucunPays);
        liste.Aller(0);
    }

    /// <summary>
    /// Leaving must answer too: FormulaireDeClan has slid away meanwhile and comes back only when
    /// it is called.
    /// </summary>
    protected override void Quitter() => AssignationPays(null);
}

/// <summary>
/// A row that is reused for other countries: its click reads Iso at that moment, so Montrer only
/// has to replace the code and the name.
/// </summary>
public sealed class Item_ListePays : Image
{
    private readonly Label NomPays = Typo.Brun(taille: Theme.TexteNom).SurUneLigne(Theme.LargeurContenu - 64).Brut();
    private string? Iso;

    public Item_ListePays(float hauteur) : base(Cadres.LigneCreme, "pays")
    {
        Fill = Fill.Sliced;
        this.De(Theme.LargeurContenu, hauteur).Avec(NomPays.A(Align.Center, 0, 3)).Cliquable(() => GestionSelectionPays.AssignationPays(Iso));
    }

    public void Montrer(ModelPays pays)
    {
        Iso = pays.ISO2;
        NomPays.Text = pays.NomPays ?? "";
    }
}
