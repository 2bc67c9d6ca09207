namespace Pellomar.Game.Home;

/// <summary>A list of any length whose rows are all as high: only those in sight exist, and each is filled again for another place.</summary>
/// <param name="creer">Makes an empty row.</param>
/// <param name="remplir">Shows the item of that number, from 0, on a row.</param>
/// <param name="pas">From one row to the next.</param>
public sealed class ListeRecyclee<TLigne>(Func<TLigne> creer, Action<TLigne, int> remplir, float pas = Theme.PasDeLigne)
    : Defilement(new Element("lignes") { Height = 0 }) where TLigne : Element
{
    private const float marge = 6;
    private const int aucun = -1;

    private readonly List<(TLigne Ligne, int Numero)> lignes = [];

    public int Nombre { get; private set; }

    /// <summary>Shows this many items, filled anew, and stays where it is as far as they allow.</summary>
    /// <param name="siVide">What the sleeping queen says when there is none.</param>
    public void Montrer(int nombre, string? siVide = null)
    {
        Nombre = nombre;
        Vue.Content.Height = nombre * pas + marge;
        if (nombre == 0 && siVide is not null) DireVide(siVide);
        else MontrerContenu();

        if (Hauteur > Vue.Range.Y) AllerEnBas();
        for (var i = 0; i < lignes.Count; i++) lignes[i] = (lignes[i].Ligne, aucun);
        Suivre();
    }

    /// <summary>Brings an item to the middle.</summary>
    public void AllerA(int numero, float duree = 0) => Aller((numero + 0.5f) * pas - Height / 2, duree);

    protected override void Suivre()
    {
        if (!Vue.Active) return;

        var enVue = Math.Min(Nombre, (int)MathF.Ceiling(Height / pas) + 1);
        while (lignes.Count < enVue)
        {
            lignes.Add((creer(), aucun));
            Vue.Content.Add(lignes[^1].Ligne);
        }

        // An item always has the same row, so a step of the list fills one row only.
        var premier = Math.Clamp((int)(Hauteur / pas), 0, Math.Max(0, Nombre - lignes.Count));
        for (var numero = premier; numero < premier + lignes.Count; numero++)
        {
            var place = numero % lignes.Count;
            var (ligne, montre) = lignes[place];
            ligne.Active = numero < Nombre;
            if (montre == numero || !ligne.Active) continue;

            lignes[place] = (ligne, numero);
            remplir(ligne.CentreSur(Align.Top, 0, -marge / 2 - (numero + 0.5f) * pas), numero);
        }
    }
}
