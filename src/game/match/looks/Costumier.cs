namespace Pellomar.Game;

/// <summary>
/// Dresses what comes onto the field, right after it is built: pictures, effects, motions of the parts. While he is away a match takes the
/// same course, unseen.
/// </summary>
public static class Costumier
{
    private static readonly HashSet<FicheFruit> animes = [];
    private static bool toursAnimees;

    /// <summary>Somebody looks. Set it before the match scene is built.</summary>
    public static bool EstLa { get; set; }

    public static void Fruit(SceneObject objet, FicheFruit fiche)
    {
        if (!EstLa) return;

        var apparence = Apparence.De(fiche.Num);
        Animer(fiche, apparence);
        objet.Add(new FruitVu($"fruits/{fiche.Num:00}", apparence));
    }

    public static void Tour(SceneObject objet, bool isleft, int num)
    {
        if (!EstLa) return;

        if (!toursAnimees) TourVue.Animer(objet.Get<Animator>()!.Clips);
        toursAnimees = true;
        objet.Add(new TourVue(num, isleft));
    }

    public static void Tir(SceneObject tir, string nom)
    {
        if (EstLa) TirVu.Habiller(tir, nom);
    }

    /// <summary>What powers send over the field.</summary>
    public static void Engin(SceneObject engin, string nom)
    {
        if (EstLa) EnginVu.Habiller(engin, nom);
    }

    /// <summary>The match scene itself: background, light, camera.</summary>
    public static void Terrain(SceneObject scene)
    {
        if (EstLa) Decor.Habiller(scene);
    }

    /// <summary>Reads the drawings of all that may appear before the match begins: the first entry of a fighter, or the first blow, would be felt.</summary>
    public static Task Prevoir(params IEnumerable<ParamsPartieJoueur> joueurs)
    {
        var tours = Enumerable.Range(1, 3).SelectMany(num => (string[])[$"tours/{num}", $"tours/{num}-rouge"]);
        var fruits = joueurs.SelectMany(joueur => joueur.deck?.fruits ?? []).Select(carte => $"fruits/{carte.num:00}").Distinct();
        var figures = tours.Concat(fruits.ToList()).SelectMany(Marionnette.Images);
        return Pictures.ReadAhead([.. Decor.Images, .. figures, .. ((string[])["effets", "tirs", "ui", "champis", "emotes"]).SelectMany(Pictures.In)]);
    }

    /// <summary>Adds the motions of the parts to the clips that the rules go by, once for all of a kind.</summary>
    public static void Animer(FicheFruit fiche, Apparence apparence)
    {
        if (!animes.Add(fiche)) return;

        var clips = fiche.Clips;
        clips[Gestes.Repos].Add(Gestuelle.Repos(apparence.Carrure));
        clips[Gestes.Marche].Add(Gestuelle.Marche(apparence.Carrure));
        clips[Gestes.Frappe].Add(Gestuelle.Frappe(apparence.Coup));
        if (Gestuelle.PendantLaFrappe(apparence.Carrure) is { } ailes) clips[Gestes.Frappe].Add(ailes);
        if (clips.TryGetValue(Gestes.Special, out var special)) special.Add(Gestuelle.Special(fiche.Num));
    }
}
