/*
 * Shows one of four rankings in a single recycled list, chosen by the tab (players or clans) and
 * the switch (country or world). Each choice goes through Charger, which freezes the tabs, blanks
 * the list and asks for the ranking, then runs a continuation. That continuation reads
 * ModelClassement and hands the result to the generic Montrer, which binds the rows and releases
 * the tabs.
 */
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Web;
using static Pellomar.Game.Models.ModelClassement;

namespace Pellomar.Game.Home.Social;

/// <summary>The best players and clans, of the country and of the world. It comes back as it was after the sheet that a row opens.</summary>
public sealed class GestionFicheClassement : Fiche<GestionFicheClassement>
{
    private const int aLInstant = 5;

    private readonly Onglets onglets;
    private readonly Bascule portee;
    private readonly ListeRecyclee<ItemClassement> liste;
    private readonly Label LastMaj = Typo.Doux().SurUneLigne(Theme.LargeurContenu).De(Theme.LargeurContenu, 40);

    /// <summary>
    /// Lets one list serve both kinds of element: Montrer replaces it with a closure over the array
    /// now on show. It does nothing until then, as the list is built before there is any data.
    /// </summary>
    private Action<ItemClassement, int> ecrire = (_, _) => { };
    private bool local, reinit;

    public GestionFicheClassement() : base(Textes.Classements)
    {
        onglets = new([Textes.ClassementJoueurs, Textes.ClassementClans], _ => ShowCurrent());
        portee = new(Textes.ClassementPays, Textes.ClassementMonde, monde => ChoisirPortee(!monde));
        portee.Montrer(droite: true);
        liste = new(() => new(this), (ligne, k) => ecrire(ligne, k));
        Corps.Avec(onglets, portee, liste.De(Theme.LargeurContenu, 950), LastMaj);
    }

    /// <summary>
    /// The frozen state of the tabs is itself the flag. ChoisirPortee has to test it, because the
    /// switch is not frozen with them.
    /// </summary>
    private bool Loading { get => onglets.Figes; set => onglets.Figes = value; }

    /// <param name="reinit">It comes back from a profile or a clan.</param>
    public static void AfficherFicheClassement(bool reinit = false) => Ouvrir(fiche => fiche.reinit = reinit, parLaGauche: reinit);

    public static void CloseFicheEver()
    {
        InClassement = false;
        CloseFiche();
    }

    protected override void Remplir()
    {
        InClassement = true;
        // Coming back keeps the tab, scope and rows as they were, so nothing is requested.
        // InClassement is set before this return because both ways in need it.
        if (reinit) return;

        Charger(Numero(clubs: false, local: false), ShowCurrent);
    }

    protected override void Quitter() => CloseFicheEver();

    protected override void Depart() => HomeCombatDefile.ManageScroller(true);

    /// <summary>
    /// World players are 0, country players 1, world clans 2 and country clans 3.
    /// </summary>
    private static int Numero(bool clubs, bool local) => (clubs ? 2 : 0) + (local ? 1 : 0);

    private static string Fraicheur(int heure) => ModelPrincipal.GetTempsPasseFrom(heure) < aLInstant
        ? Textes.MisAJourALInstant
        : Textes.MisAJourIlYA.Avec("t", Dates.Depuis(heure));

    private void ChoisirPortee(bool pays)
    {
        // Choosing the side already shown sends no request.
        if (Loading || pays == local) return;

        local = pays;
        portee.Montrer(droite: !local);
        ShowCurrent();
    }

    private void ShowCurrent()
    {
        var clubs = onglets.Choisi == 1;
        // The kind is fixed when the request leaves, but local is read when the answer is in. They
        // still agree, since ChoisirPortee refuses any change while loading.
        Charger(Numero(clubs, local), () =>
        {
            if (clubs) Montrer(local ? ClassementClubLocal : ClassementClubMondial, static (ligne, k, club) => ligne.MajItem(k, club));
            else Montrer(local ? ClassementJoueurLocal : ClassementJoueurMondial, static (ligne, k, joueur) => ligne.MajItem(k, joueur));
        });
    }

    private void Charger(int numero, Action suite)
    {
        Loading = true;
        LastMaj.Text = "";
        liste.Attendre();
        ActionsMenu.GetClassement(numero, () =>
        {
            // The sheet may be gone by the time the answer comes.
            if (!IsDestroyed) suite();
        });
    }

    private void Montrer<T>(Classement<T> classement, Action<ItemClassement, int, T> majItem)
    {
        T[] elements = [.. classement.Elements];
        // Must be set before liste.Montrer, or rows would be written from the previous ranking.
        // The closure keeps its own array, so rows drawn later while scrolling index the same
        // elements that were counted.
        ecrire = (ligne, k) => majItem(ligne, k, elements[k]);
        liste.Aller(0);
        liste.Montrer(elements.Length, siVide: Textes.ClassementVide);
        LastMaj.Text = classement.HeureMaj > 0 ? Fraicheur(classement.HeureMaj) : "";
        Loading = false;
    }
}
