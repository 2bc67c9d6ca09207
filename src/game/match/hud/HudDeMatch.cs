/*
 * Assembles the whole match display and returns it framed by RepositionnementCote. Creer builds
 * the field layer, the title and one of two lower panels, chosen by isReplay, then gives the
 * finished pieces to the layout component and to PartieView, which hold references to them. The
 * null Main of a replay decides what else is added: with a hand there are lessons or emotes,
 * without one neither.
 */
using Pellomar.Game.Match.Net;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>Builds what surrounds the battlefield: names, clock and stars above; the hand, its nectar and the mushrooms below.</summary>
public static partial class HudDeMatch
{
    public static SceneObject Creer()
    {
        // Made before the lower panel, because PanneauDeJeu hooks the hand to it. PanneauDeReplay
        // does not receive it.
        var visee = new ViseeDeDepot().FillParent();
        var alerte = new Image("ui/alerte") { Fill = Fill.Sliced, TakesInput = false, Active = false }.FillParent();
        var message = new Label("", 34, "message") { Width = 480 };
        var annonces = new Element("annonces") { IsOutOfReach = true, Contents = { message, new AffichageResultat() } }.FillParent();
        // The alert and the message label live in this layer but are driven from elsewhere: Chrono
        // is given the first, MessageCentral the second.
        var terrain = new Element("contour") { visee, alerte, annonces, new MessageCentral { Texte = message } };

        var (moi, adversaire) = (Joueur(moi: true), Joueur(moi: false));
        var onglets = OngletsAdverses.Creer();
        var titre = Titre(moi.Owner, adversaire.Owner, onglets.Owner, alerte);

        var bas = ParamsPartie.isReplay ? PanneauDeReplay() : PanneauDeJeu(visee);
        // Copied into a list because the way out of a training match may join it. The lesson's
        // finger gets the array in bas, which stays without that button.
        List<Element> declencheurs = [.. bas.Declencheurs];
        if (Quillvexs_Client.type_de_partie == TypeDePartie.entrainement)
        {
            var sortie = Sortie();
            terrain.Add(sortie);
            declencheurs.Add(sortie);
        }

        var continuer = BoutonContinue();
        var fondBas = FondBas();
        var ciel = new Element("ciel") { IsOutOfReach = true }.FillParent();
        var score = new Score();
        var cotes = new RepositionnementCote
        {
            ZoneTitre = titre,
            FondBas = fondBas,
            ZoneBasse = bas.ZoneBasse,
            PodiumStacks = bas.Podium,
            Contour = terrain,
            Main = bas.Main,
        };
        var cadre = new Element("cadre") { terrain, titre, fondBas, bas.ZoneBasse, bas.Podium, ciel, score, continuer.Owner, cotes };
        // This check is also what makes the bas.Main! in Lecons valid; do not call Lecons for a
        // replay.
        if (bas.Main is not null)
            cadre.Add(ModelJoueur.is_tuto ? Lecons(bas) : GestionEmotes.Creer(bas.ZoneBasse, new(xGauche, yNectar + 6)));
        // Comes last because it takes references to nearly everything built above.
        cadre.Add(new PartieView
        {
            Main = bas.Main,
            JaugeA = bas.Jauge,
            EncartChampis = onglets,
            Cotes = cotes,
            Ciel = ciel,
            EtoilesJ1 = moi,
            EtoilesJ2 = adversaire,
            TopHud = score,
            BoutonContinue = continuer,
            Declencheurs = declencheurs,
            Commandes = [bas.Podium, (Element)bas.Jauge.Owner],
        });
        return RepositionnementCote.Encadrer("HUD", order: 100, cadre);
    }

    /// <summary>Blue is this player's, red the opponent's.</summary>
    public static string Plaque(bool moi) => moi ? "duel/plaque-bleue" : "duel/plaque-rouge";

    /// <summary>One line that shrinks to fit. Whatever players wrote is shown as it is.</summary>
    public static Label Ligne(string texte, float taille, float largeur) =>
        new(texte, taille, "ligne") { IsPlain = true, Wraps = false, MinFontSize = taille * 0.45f, Size = new(largeur, taille * 1.35f) };

    /// <summary>A training match has no button to leave it: its way out stands under this player's name.</summary>
    private static Label Sortie()
    {
        var sortie = Ligne(Textes.MatchDEntrainementSortie, 20, largeur: 288);
        sortie.Anchors = sortie.Pivot = Align.TopLeft;
        sortie.Alignment = Align.Left;
        sortie.Position = new(16, -6);
        return sortie;
    }

    private static Clickable BoutonContinue()
    {
        var bouton = Boutons.Creer(Textes.Continuer, GestionTransition.CallContinue, largeur: 380, hauteur: 108);
        bouton.Name = "continuer";
        bouton.Active = false;
        var clic = bouton.Get<Clickable>()!;
        // Hidden and unclickable are two separate states, so whoever shows the button must set
        // both.
        clic.clickable = false;
        return clic;
    }

    private static Element Lecons(PanneauBas bas) => new Element("lecons")
    {
        BulleDeGuide.Creer(),
        DoigtDeLecon.Creer(bas.Main!, bas.Declencheurs),
        DialogueDeReine.Creer(),
        PageDeLecon.Creer(),
    }.FillParent();
}
