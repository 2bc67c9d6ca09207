using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Units;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;
using SkiaSharp;

namespace Pellomar.Game.Match.Looks;

/// <summary>The pictures, effects and motions of everything on the field. Without it a match takes the same course, unseen.</summary>
public sealed class Costumier : ICostumier
{
    private static readonly HashSet<FicheFruit> animes = [];
    private static bool toursAnimees;

    /// <summary>False in headless matches: no visuals are built. Set it before the match scene is.</summary>
    public static bool EstLa { get => Vues.Costumier is not null; set => Vues.Costumier = value ? new Costumier() : null; }

    public void Terrain(SceneObject scene) => Decor.Habiller(scene);

    public void Fruit(SceneObject objet, FicheFruit fiche)
    {
        var apparence = Apparence.De(fiche.Num);
        Animer(fiche, apparence);
        objet.Add(new FruitVu($"fruits/{fiche.Num:00}", apparence));
    }

    public void Tour(SceneObject objet, bool isleft, int num)
    {
        if (!toursAnimees) TourVue.Animer(objet.Get<Animator>()!.Clips);
        toursAnimees = true;
        objet.Add(new TourVue(num, isleft));
    }

    public void Tir(SceneObject tir, string nom) => TirVu.Habiller(tir, nom);

    public void Engin(SceneObject engin, string nom) => EnginVu.Habiller(engin, nom);

    public void Tache(Vector2 place, SKColor couleur, Floor floor, float taille)
    {
        var etage = MapController.getParent(floor);
        Effets.Eclaboussure.Jouer(etage, place + new Vector2(0, 0.4f), taille * 1.2f, couleur);
        Taches_effect.Poser(etage, place, couleur, taille);
    }

    // The puff stands on its place, as a fighter does.
    public void Pouf(Vector2 place, float taille) =>
        Effets.Pouf.Jouer(MapController.stParentTousLesFruits, place + new Vector2(0, 0.65f * taille), taille);

    public void Goutte(Vector2 place, int nectar, float taille)
    {
        var goutte = new UneGoutteNectar(nectar, taille);
        MapController.stParentTousLesFruits.Add(goutte);
        goutte.WorldPosition = place;
    }

    public void Onde(Vector2 place, float taille, bool sky, bool isleft)
    {
        (sky ? Effets.OndeDuCiel : Effets.Onde).Jouer(MapController.stParentTousLesFruits, place, taille * 2, miroir: !isleft);
        // Smoke, to hide that one fighter disappears and another takes its place.
        Effets.Pouf.Jouer(MapController.stParentTousLesFruits, sky ? place : place - new Vector2(0, 0.5f), taille * 1.8f, Palette.Glace);
    }

    public void Mot(Vector2 place, KindOfMomoma mot, Floor floor) => Momomato.PopUnMomomaAtPos(place, mot, floor);

    public void Souffle(SceneObject zone)
    {
        var taille = Math.Clamp(zone.Scale.X, 0.7f, 2);
        Effets.Souffle.Jouer(zone.Parent!, zone.WorldPosition + new Vector2(0, 0.3f), taille);
        Effets.Onde.Jouer(zone.Parent!, zone.WorldPosition, taille * 0.8f);
    }

    public void Explosion(bool side)
    {
        for (var i = -2; i <= 2; i++)
        {
            var place = new Vector2((side ? -3.4f : 3.4f) + i * 1.5f, VisualRandom.Between(-3, 4));
            Effets.Explosion.Jouer(MapController.stParentTousLesFruits, place, 1.2f);
        }

        Secousse.DoShakeCamera(0.6f, 0.12f);
    }

    /// <summary>
    /// Reads the drawings of all that may appear before the match begins: it would stutter at a fighter's first entry or blow.
    /// </summary>
    public static Task Prevoir(params IEnumerable<ParamsPartieJoueur> joueurs)
    {
        var tours = Enumerable.Range(1, 3).SelectMany(num => (string[])[$"tours/{num}", $"tours/{num}-rouge"]);
        var fruits = joueurs.SelectMany(joueur => joueur.deck?.fruits ?? []).Select(carte => RessourcesLoader.Dessin(carte.num)).ToHashSet();
        var figures = tours.Concat(fruits.Select(num => $"fruits/{num:00}")).SelectMany(Marionnette.Images);
        var cadavres = fruits.SelectMany(Cadavres);
        var dossiers = ((string[])["effets", "tirs", "ui", "champis", "emotes"]).SelectMany(Pictures.In);
        return Task.WhenAll(
            ImagesDArene.LoadImageLevelAsync(Decor.Arene),
            Pictures.ReadAhead([.. Decor.Images, .. figures, .. cadavres, .. dossiers]));
    }

    private static IEnumerable<string> Cadavres(int num)
    {
        var dessin = $"fruits/{num:00}";
        var apparence = Apparence.De(num);
        return apparence.Carrure is Carrure.Ailes or Carrure.Suspendu
            ? apparence.Chute.Cadavres(dessin).Select(parties => Chute.Image(dessin, parties))
            : [];
    }

    /// <summary>Adds the motions of the parts to the clips that the rules go by, once for all of a kind.</summary>
    public static void Animer(FicheFruit fiche, Apparence apparence)
    {
        if (!animes.Add(fiche)) return;

        var clips = fiche.Clips;
        clips[Gestes.Repos].Add(Gestuelle.Repos(apparence.Carrure));
        clips[Gestes.Marche].Add(Gestuelle.Marche(apparence.Carrure));
        clips[Gestes.Frappe].Add(Gestuelle.Frappe(apparence.Coup));
        foreach (var (geste, clip) in clips)
        {
            if (geste is Gestes.Repos or Gestes.Marche) continue;

            if (geste != Gestes.Frappe) clip.Add(Gestuelle.Propre(geste));
            if (Gestuelle.PendantLaFrappe(apparence.Carrure) is { } ailes) clip.Add(ailes);
        }
    }
}
