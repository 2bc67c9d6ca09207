/*
 * Lays out the arena page and keeps it in step with the player's progress. The constructor
 * assembles the elements, OnCreate places them for the screen, and UpdatePage reads the figures
 * from ModelJoueur again. Clicks pass several gates: MyClickRaycaster stays closed until
 * OuvrirLesClics, started by OnVueStarted, has waited; Play and the arena also need Ecoute, and
 * the corner buttons CanBoutons. The timing and lock kept in static members outlive a page, and
 * Oublier resets them.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Battle;

/// <summary>The page that the home opens on: the player's arena over the Play button and the magic pot.</summary>
public sealed partial class HomeCombatSprite : AbsPageHomeSprite, IPageCombat
{
    /// <summary>Seconds after the first reward in which Play and the arena take no click.</summary>
    private const float NoClickT = 1.5f;

    /// <summary>
    /// The first view opens its clicks after 0.1 s, the following ones after 2 s.
    /// </summary>
    private const float premierDebloquage = 0.1f, debloquageSuivant = 2;
    private const float coteDesCoins = 136;
    /// <summary>
    /// The highest arena with a picture, and the one from which the gauge is no longer shown.
    /// </summary>
    private const int derniereArene = 14, amisRecompenses = 3;

    /// <summary>
    /// Static, so that a new page still knows whether the short first delay has been used.
    /// </summary>
    private static float tempsDebloquage = premierDebloquage;

    private readonly Element ParentModeCombat = new Element("mode-combat").FillParent();
    private readonly Element AreneImage = new("place-de-l-arene"), PlayButton = new("place-de-jouer");
    private readonly Image spArene = new(name: "arene") { KeepsShape = true };
    private readonly Etiquette NumArene = Etiquette.Bois("");
    private readonly Jauge ParentJaugeCompletion = new(420, Jauge.Or);
    private readonly Image objetCoupe = Icones.Creer(Icones.Coupe, 76);
    private readonly Bouton jouer, Bonus, Amis, Classement, Historique;
    private readonly Pastille IcoNotifBonus, IcoNotifAmis;
    private readonly Particles etoilesDuBonus = Eclats.Creer(Eclats.Effluve(Palette.Blanc, 5) with { Area = new(1.4f, 1), Speed = 0.3f });

    private bool active, started, CanBoutons = true;

    public HomeCombatSprite() : base(Combat)
    {
        jouer = new(Textes.Jouer, Teinte.Or, ClickOnJoute, 660, 200) { Name = "jouer" };
        Bonus = Coin("pots/02", "bonus", GestionFichePots.AfficherFichePots);
        Amis = Coin("icones/amis", "amis", CallAmis);
        Classement = Coin("icones/classement", "classement", CallClassement);
        Historique = Coin("icones/historique", "historique", CallHisto);
        IcoNotifBonus = Pastille.Sur(Bonus.Avec(etoilesDuBonus));
        IcoNotifAmis = Pastille.Sur(Amis);

        AreneImage.Add(new Element("ile") { spArene.Cliquable(ClickOnDefile) }.A(Align.Center, 0, 22).Flotter());
        // Must come after Cliquable: the lookup counts on a BoutonSpriteTuned being there.
        spArene.Get<BoutonSpriteTuned>()!.Amplitude = 0.02f;
        NumArene.Y = 166;
        ParentJaugeCompletion.Avec(objetCoupe.CentreSur(Align.Left)).Y = 80;
        jouer.Y = -68;
        PlayButton.Avec(NumArene, ParentJaugeCompletion, jouer);

        // Entourer makes a new holder at each call, so the array is built once and serves both the
        // road and the tree: what Defile scales must be the very elements on screen.
        Element[] ToScaleForDefile = [AreneImage, PlayButton, Entourer(Bonus), Entourer(Amis), Entourer(Classement), Entourer(Historique)];
        Defile = new(ParentModeCombat, [.. ToScaleForDefile, (Element)LePot.Owner]);
        Contenu.Avec(ParentModeCombat.Avec(ToScaleForDefile).Avec(LePot.Owner), Defile.Owner);
    }

    /// <summary>Null outside the home: the static operations then do nothing.</summary>
    public static HomeCombatSprite? instance => MenuViewSprite.Page<HomeCombatSprite>();

    public Element BoutonPlay => jouer;

    public HomeCombatPot LePot { get; } = new();

    public HomeCombatDefile Defile { get; }

    // Not while the bonus of the last match is still to be offered: the next match would leave the offer out.
    private bool Ecoute => active && started && timeLancement.delaiExpire(NoClickT) && !(BonusAValider && proposition is { IsDone: false });

    /// <summary>Arena 0 is the first one, as the lessons show it. Null for an arena that has no picture.</summary>
    public static string? GetAreneSprite(int num) => num is >= 0 and <= derniereArene ? $"arenes/{Math.Max(1, num):00}" : null;

    public static void BoutonsHomeEtat(bool to) => instance?.CanBoutons = to;

    public static void CallUpdatePots() => instance?.LePot.UpdatePot(force: false);

    public static void RemettreAreneApresScale()
    {
        // Both flags off selects the player's current arena, unless they have no xp yet.
        instance?.SetFondTableauEtNum(last: false, forcelvl1: false);
        instance?.MontrerLaJauge();
    }

    public override void UpdatePage(bool changed)
    {
        var parties = ModelJoueur.parties_pour_prochain_jardin;
        // Shown from the third win on, and while matches remain: 1 takes the singular text, 2 or
        // more the plural.
        jouer.Detail = parties > 0 && ModelJoueur.partie_gagne > 2
            ? (parties > 1 ? Textes.PartiesAvantLaSuite : Textes.PartieAvantLaSuite).Avec("nb", parties)
            : "";

        GestionFichePots.CallMajPopUpPots();
        AfficheIcoNotif();
        LePot.UpdatePot(force: false);

        // While the arena is held, picture, number and gauge visibility stay as they are; the
        // gauge's fill and the cup below still follow the model.
        if (!CantChangeForArene1)
        {
            SetFondTableauEtNum(last: ModelJoueur.xp <= 0, forcelvl1: ModelJoueur.xp <= 0);
            MontrerLaJauge();
        }

        ParentJaugeCompletion.Part = ModelJoueur.PercAvancementArene();
        // The cup rides the end of the fill: on a gauge 420 wide, a Part of 0.5 puts it at 210.
        objetCoupe.X = ParentJaugeCompletion.Part * ParentJaugeCompletion.Width;
    }

    public override void OnVueStarted()
    {
        SoundManager.CallMusic(_IDMusic.Home);
        // This method and OnActive each raise their flag before calling DoFXRecompense, so
        // whichever comes second finds both set.
        started = true;
        Run(OuvrirLesClics());
        DoFXRecompense();
    }

    public override void OnActive()
    {
        active = true;
        DoFXRecompense();
        HomeHeader.MajHeaderNom();
    }

    /// <summary>
    /// Leaves started raised, so coming back needs no new OnVueStarted for Ecoute to hold again.
    /// </summary>
    public override void OnDesactive() => active = false;

    public override void OnPageQuit() => GestionDoigtTuto.MasquerDoigtTuto(HomeCombatPot.Doigt);

    public override void OnResolutionChanged()
    {
        // The drawings fill their box to the edge, and bob in it.
        const float partDuDessin = 0.88f;

        // The layout is in world units; UniteMonde converts them to the page's own.
        var layout = HomeCombatLayout.Actuel;
        AreneImage.Y = layout.AreneImage * Theme.UniteMonde;
        spArene.Size = new Vector2(HomeCombatLayout.WidthtArena, 3.75f) * layout.ScaleArena * Theme.UniteMonde * partDuDessin;
        PlayButton.Y = layout.PlayButton * Theme.UniteMonde;
        // Half a pot is taken off in world units, before the conversion; Ecart is added after it,
        // being in page units already.
        LePot.Owner.Y = (layout.PotRangee - HomeCombatLayout.SizePot / 2) * Theme.UniteMonde + Theme.Ecart;
        Placer(Bonus, layout.Bonus);
        Placer(Amis, layout.Amis);
        Placer(Classement, layout.Classement);
        Placer(Historique, layout.Historique);

        if (layout.IsLargeMode) HomeHeader.SetVIPleft();
        else HomeHeader.SetVIPMiddle();

        static void Placer(Bouton coin, Vector2 place)
        {
            // Moves the holder made by Entourer, not the button, which is why a parent is certain.
            // The button itself is hidden during the tutorial.
            coin.Parent!.Position = place * Theme.UniteMonde;
            coin.Active = !ModelJoueur.is_tuto;
        }
    }

    internal static void Oublier()
    {
        // Returns the next page to the short delay, with no lock or purchase left from before.
        tempsDebloquage = premierDebloquage;
        BlockClickOnPot = ValidePaiementWaiting = false;
    }

    protected override void OnCreate()
    {
        // BlockClickOnPot is static: a request left unanswered by an earlier page would otherwise
        // keep the pots locked on this one.
        BlockClickOnPot = MyClickRaycaster.CantDesignorePadding = MyClickRaycaster.EnabledHomeCombat = false;
        OnResolutionChanged();
        LePot.InitPot();
    }

    // The view opens the gate when it is created, which may be after this page.
    protected override void OnStart() => MyClickRaycaster.EnabledHomeCombat = false;

    /// <summary>The road scales the holder, and leaves the button its own spring.</summary>
    private static Element Entourer(Element bouton) => new("coin") { bouton };

    private static IEnumerator<Wait> OuvrirLesClics()
    {
        // The delay is read before the next line but one raises it, so this view still waits the
        // old value.
        yield return Wait.For(tempsDebloquage);

        tempsDebloquage = debloquageSuivant;
        MyClickRaycaster.EnabledHomeCombat = true;
    }

    /// <summary>
    /// Does nothing until a handler has been plugged into Liens; the two methods below behave
    /// alike.
    /// </summary>
    private static void CallAmis() => Liens.AfficherFichePotos?.Invoke();

    private static void CallClassement() => Liens.AfficherFicheClassement?.Invoke();

    private static void CallHisto() => Liens.AfficherFicheHisto?.Invoke();

    private Bouton Coin(string icone, string nom, Action ouvrir)
    {
        var bouton = new Bouton("", Teinte.Violet, Cliquer, coteDesCoins, coteDesCoins) { Name = nom };
        bouton.Dessus.Add(Icones.Creer(icone, 100));
        return bouton;

        void Cliquer()
        {
            // Tested at the click, so BoutonsHomeEtat acts on buttons already built.
            if (CanBoutons) ouvrir();
        }
    }

    private void SetFondTableauEtNum(bool last, bool forcelvl1)
    {
        // Repeated here for RemettreAreneApresScale, which does not test it.
        if (CantChangeForArene1) return;

        var debutant = ModelJoueur.xp < 1 || forcelvl1;
        // Being a beginner wins over last. With xp at 350, arena 5 and a previous arena 4, last
        // gives 4 and otherwise 5; with xp at 0 both give 1.
        var arene = debutant ? 1 : last ? ModelJoueur.AnimePassageAreneAvant : ModelJoueur.arene;
        NumArene.Texte = Textes.AreneX.Avec("x", arene);
        // The clamp keeps the number within what GetAreneSprite accepts, so its null cannot occur;
        // 0 gives the picture of arena 1.
        spArene.Source = GetAreneSprite(Math.Clamp(arene, 0, derniereArene))!;
    }

    /// <summary>
    /// Hidden in the last arena, with no further one to fill towards, and before the first xp.
    /// </summary>
    private void MontrerLaJauge() => ParentJaugeCompletion.Active = ModelJoueur.arene < derniereArene && ModelJoueur.xp > 0;

    private void AfficheIcoNotif()
    {
        // Two different questions: the badge counts pots whose flag is up, 0 to 2, while the gold
        // colour and the stars need one that can be opened. EtoileRevenu without EtoilePret gives
        // a badge of 1 on a violet button.
        var prets = (PotsBonus.EtoileRevenu ? 1 : 0) + (PotsBonus.GratuitPret ? 1 : 0);
        var aOuvrir = PotsBonus.GratuitPret || PotsBonus.EtoilePret;
        IcoNotifBonus.Nombre = prets > 0 ? prets : -1;
        Bonus.Teinte = aOuvrir ? Teinte.Or : Teinte.Violet;
        etoilesDuBonus.PlaysAtOnce = true;
        etoilesDuBonus.Active = aOuvrir;

        // Nobody else can come to a garden of one's own.
        IcoNotifAmis.Nombre = ModelJoueur.bonus_ami < amisRecompenses && !ComportementLogin.ChezSoi ? 0 : -1;
        // The text stands in for a count, which is why the line above passes 0 when there is
        // something to show and -1 when there is not.
        IcoNotifAmis.Texte = "!";
        HomeHeader.MajHeaderNom();
    }

    private void ClickOnJoute()
    {
        // A click that comes too early is dropped, not kept for later.
        if (Ecoute) ControllerMenuSprite.LaunchJeu();
    }

    private void ClickOnDefile()
    {
        // The road stays shut while a first pot waits to be opened or the lesson on upgrading a
        // card is under way, so that the player is not led away from them.
        var premierPotAttend = ModelJoueur.OpenPots && ModelPots.PotEnAttente();
        if (Ecoute && !premierPotAttend && !MenuViewSprite.IsStepTutoUpgradeCarte()) Defile.CallDefile(direk: false);
    }
}
