using Pellomar.Engine;

namespace Pellomar.Game;

/// <summary>Gives the match its looks. Called once by programs that show something.</summary>
public static class Costumier
{
    private static readonly HashSet<FicheFruit> animes = [];
    private static bool toursAnimees;

    public static void Ouvrir()
    {
        Costumes.Terrain = Decor.Habiller;
        Costumes.Tir = TirVu.Habiller;
        Costumes.Engin = EnginVu.Habiller;
        Costumes.Fruit = static (objet, fiche) =>
        {
            var apparence = Apparence.De(fiche.Num);
            Animer(fiche, apparence);
            objet.Add(new FruitVu($"fruits/{fiche.Num:00}", apparence));
        };
        Costumes.Tour = static (objet, isleft, num) =>
        {
            if (!toursAnimees) TourVue.Animer(objet.Get<Animator>()!.Clips);
            toursAnimees = true;
            objet.Add(new TourVue(num, isleft));
        };
    }

    /// <summary>Reads the drawings of all that may appear before the match begins: the first entry of a fighter, or the first blow, would be felt.</summary>
    public static Task Prevoir(params IEnumerable<ParamsPartieJoueur> joueurs)
    {
        var tours = Enumerable.Range(1, 3).SelectMany(num => (string[])[$"tours/{num}", $"tours/{num}-rouge"]);
        var fruits = joueurs.SelectMany(joueur => joueur.deck?.fruits ?? []).Select(carte => $"fruits/{carte.num:00}").Distinct();
        return Pictures.ReadAhead(Decor.Images.Concat(tours.Concat(fruits.ToList()).SelectMany(Marionnette.Images)).Concat(Pictures.In("effets")).Concat(Pictures.In("tirs")));
    }

    /// <summary>From then on matches take place unseen.</summary>
    public static void Fermer() => (Costumes.Terrain, Costumes.Tir, Costumes.Engin, Costumes.Fruit, Costumes.Tour) = (null, null, null, null, null);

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
