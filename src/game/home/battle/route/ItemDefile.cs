/*
 * Builds one stop of the road in two stages. The factories give it a number and its full height at
 * once, which is all the road needs to stack the stops; the content waits in garniture until
 * Garnir runs it. Arenas and tiers share a frame: Commencer lays the island and the panel, the
 * middle adds cards or a badge, and Finir adds the title, the button and the confetti. DoFxUp and
 * DoFxDown play on that content, so Garnir must come before them.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>A stop of the road: an island over a panel, with the cards that its arena unlocks or the badge of its tier.</summary>
public sealed class ItemDefile : Element
{
    /// <summary>In units of the world.</summary>
    private const float SizeSansCartes = 7.55f, SizeCarte = 1.05f, IntervalCarte = 0.14f, sousLeBouton = 1.25f;

    /// <summary>
    /// A full row of five spans 4 x 168 + 146 = 818, which fits within the panel's 904.
    /// </summary>
    private const float largeurDuPanneau = 904, largeurDeCarte = 146, pasDesCartes = 168;
    /// <summary>
    /// Measured from the top edge of the item, negative downwards.
    /// </summary>
    private const float hauteurDeLIle = -430, hautDuPanneau = -810, ligneDuTitre = -900, premiereRangee = -1048;

    private readonly Element ile = new Element("ile").CentreSur(Align.Top, 0, hauteurDeLIle);
    private readonly Image FondNiveau = new() { KeepsShape = true, TakesInput = false, Size = new(820, 769) };
    private readonly List<FaceDeCarte> MesCartes = [];
    private readonly Particles Confettis = Eclats.Creer(Eclats.Confettis with { Duration = 2.5f });

    private Action<ItemDefile>? garniture;

    /// <param name="numero">An arena, or a tier counted on from the last arena.</param>
    private ItemDefile(int numero, int nbCartes, Action<ItemDefile> garniture) : base($"arene-{numero}")
    {
        this.garniture = garniture;
        Size = new(Theme.LargeurPage, SizeForScroller(nbCartes) * Theme.UniteMonde);
    }

    /// <summary>
    /// Follows Height, so it holds only once the constructor has set Size. Each further row of
    /// cards lowers it, and the panel stretches down to it.
    /// </summary>
    private float BasDuPanneau => sousLeBouton * Theme.UniteMonde - Height;

    /// <summary>The item has its height at once, and its content from <see cref="Garnir"/> on.</summary>
    public static ItemDefile GenererItem(ParamArene datas)
    {
        // One list serves both the height and the later content, so the two cannot disagree on the
        // number of cards.
        var cartes = CartesDe(datas.num);
        return new(datas.num, cartes.Count, item => item.MontrerLArene(datas, cartes));
    }

    /// <inheritdoc cref="GenererItem"/>
    /// <param name="datas">The last arena, where the championship is played.</param>
    public static ItemDefile GenererItemChampionnat(ParamArene datas, ParamChampionnat championnat, int numPalier) =>
        new(datas.num + numPalier, nbCartes: 0, item => item.MontrerLePalier(datas, championnat, numPalier));

    /// <summary>What an arena unlocks, from the common cards to the mushrooms.</summary>
    public static List<ModelFruitJoueur> CartesDe(int arene) =>
        [.. ParamsJeu.GetFruitsArene(arene).Concat(ParamsJeu.GetChampisArene(arene)).OrderBy(static carte => carte.typeCarte)];

    /// <summary>An entry's height, in units of the world.</summary>
    public static float SizeForScroller(int nbCartes)
    {
        // Rounds up to rows of five: 7 cards give 11 / 5 = 2 rows, hence 7.55 + 2 x 1.05 + 0.14 =
        // 9.79. Six or seven cards also take two rows in PlaceDeCarte's rows of four, so the
        // height still fits.
        var rangees = (nbCartes + 4) / 5;
        return SizeSansCartes + rangees * SizeCarte + Math.Max(0, rangees - 1) * IntervalCarte;
    }

    /// <summary>Rows of five, each centred; six or seven cards make rows of four, so that the second is not nearly empty.</summary>
    /// <returns>Steps from the middle, and rows down.</returns>
    public static (float Colonne, int Rangee) PlaceDeCarte(int index, int nbCartes)
    {
        var parRangee = nbCartes is 6 or 7 ? 4 : 5;
        var (rangee, rang) = Math.DivRem(index, parRangee);
        // The last row is centred on the cards it really has: index 5 of 7 is second of three in
        // row 1, so its column is 1 - (3 - 1) / 2 = 0, the middle.
        var voisines = Math.Min(parRangee, nbCartes - rangee * parRangee);
        return (rang - (voisines - 1) / 2f, rangee);
    }

    public void Garnir()
    {
        // Both the road's routine and its jump to a celebrated stop call this; whichever comes
        // second finds null and adds nothing twice.
        garniture?.Invoke(this);
        garniture = null;
    }

    /// <summary>Until <see cref="DoFxUp"/> brings them.</summary>
    public void CacherLesCartes() => MesCartes.ForEach(static carte => carte.Active = false);

    /// <summary>
    /// Ends after the last card, 0.185 apiece, and at once on a tier, which has none. The road
    /// waits for that end before it may be closed.
    /// </summary>
    public IEnumerator<Wait> DoFxUp()
    {
        Briller(Palette.Blanc, force: 1, delai: 0);
        Confettis.Play();
        foreach (var carte in MesCartes)
        {
            yield return Wait.For(0.185f);

            Reveler(carte);
        }
    }

    /// <summary>
    /// The delay matches the moment when BanniereDArene starts to lift its veil, so the red flash
    /// is not lost under it.
    /// </summary>
    public void DoFxDown() => Briller(Palette.RougeSang, force: 0.9f, delai: 1.85f);

    private static void Reveler(FaceDeCarte carte)
    {
        var (couleur, etincelles) = carte.Carte!.typeCarte switch
        {
            TypeCarte.LEGENDARY => (Palette.Or, 24),
            TypeCarte.CHAMPIGNON => (Palette.Mauve, 14),
            _ => (Palette.Blanc, 7),
        };
        var gerbe = Eclats.Creer(Eclats.Gerbe(couleur, etincelles) with { Speed = (3, 8), Scale = (0.3f, 0.7f) });
        carte.Avec(gerbe).Active = true;
        carte.Corps.Jaillir(carte.Corps.Scale.X);
        gerbe.Play();
        SoundManager.CallSound(_IDSon.NouvelleCarteDebloquable, 0.25f);
    }

    private void MontrerLArene(ParamArene datas, List<ModelFruitJoueur> cartes)
    {
        // Order matters for what covers what: panel first, then the cards, then what Finir adds.
        Commencer(datas, datas.num, datas.coupes_requises);
        if (cartes.Count > 0) Add(Typo.Lilas(Textes.CartesADebloquer, 32).SurUneLigne(400).CentreSur(Align.Top, 0, ligneDuTitre));
        foreach (var (i, carte) in cartes.Index()) Poser(carte, datas.num, PlaceDeCarte(i, cartes.Count));

        var nom = ModelTexte.GetTexte(ModelTexte.NOMS_ARENE[datas.num]);
        Finir(Etiquette.Enseigne(nom), Textes.PotsEtDons, () => GestionFicheArene.AfficherFicheArenes(datas));
    }

    private void MontrerLePalier(ParamArene datas, ParamChampionnat championnat, int numPalier)
    {
        var numero = datas.num + numPalier;
        Commencer(datas, numero, championnat.coupes);
        var insigne = Icones.Creer(Champions.Pastille(numPalier), 440).A(Align.Center, 0, 30);
        // The badge waits for its own tier, while the island behind it is lit as soon as the last
        // arena is reached.
        insigne.Tint = ModelJoueur.arene_championnat < numero ? Palette.PalierFerme : Palette.Blanc;
        if (numPalier > 1) ile.Add(Cadres.Halo(700, Palette.HaloOr));
        ile.Add(insigne);
        Add(Icones.Creer(HelperImagesPots.GetSpriteImagePot(TypePot.CHAMPION_POT), 130).CentreSur(Align.Top, 0, ligneDuTitre - 28));

        // Tiers beyond the list share its last name: with 5 names, tier 7 reads index 4.
        var nom = ModelTexte.GetTexte(ModelTexte.CHAMPION_NOM_Paliers[Math.Min(numPalier, ModelTexte.CHAMPION_NOM_Paliers.Length) - 1]);
        Finir(Etiquette.Ruban(nom), Textes.VoirLaSaison, () => FicheSaison.AfficherFicheResumeSaison(championnat, numPalier));
    }

    private void Commencer(ParamArene datas, int numero, int coupes)
    {
        FondNiveau.Source = HomeCombatSprite.GetAreneSprite(datas.num) ?? "";
        FondNiveau.Tint = ModelJoueur.arene_championnat < datas.num ? Palette.AreneFermee : Palette.Blanc;
        // Added ahead of FondNiveau, so that the glow of the player's own stop lies behind the
        // island.
        if (ModelJoueur.arene_championnat == numero) ile.Avec(Cadres.Halo(1500, Palette.Ciel), Cadres.Rayons(1200, Palette.BlancVoile));

        var numNiveau = Etiquette.Sombre(Textes.AreneX.Avec("x", numero), largeurMax: 230);
        numNiveau.Legende.En(Palette.Accent);
        var nbCoupesMin = Etiquette.Sombre($"{Icones.DansLeTexte(Icones.Coupe)} {Typo.Nombre(coupes)}+", largeurMax: 230);
        // 904 / 2 - 28 = 424: both labels end 28 inside the panel's sides, whatever their width.
        // One 200 wide is centred at 100 - 424 = -324 on the left.
        var bord = largeurDuPanneau / 2 - 28;
        // Takes the tint of FondNiveau, which must be set by now. Even and odd stops get opposite
        // sides, so neighbours differ.
        this.Avec(
            new Archipel(cote: numero % 2 == 0 ? 1 : -1, FondNiveau.Tint).CentreSur(Align.Top),
            ile.Avec(FondNiveau),
            Cadres.Panneau(largeurDuPanneau, hautDuPanneau - BasDuPanneau).A(Align.Top, 0, hautDuPanneau),
            numNiveau.CentreSur(Align.Top, numNiveau.Width / 2 - bord, ligneDuTitre),
            nbCoupesMin.CentreSur(Align.Top, bord - nbCoupesMin.Width / 2, ligneDuTitre));
    }

    private void Briller(uint couleur, float force, float delai)
    {
        FondNiveau.Look.FlashColor = couleur;
        new Sequence(ile).Pause(delai)
            .Add(ile.ScaleTo(1.05f, 0.25f, Ease.OutQuad)).Together(Eclat(0, force, 0.25f))
            .Add(ile.ScaleTo(1, 0.2f, Ease.OutQuad)).Together(Eclat(force, 0, 0.2f))
            .Start();

        Tween Eclat(float de, float a, float duree) => Tween.Number(de, a, duree, part => FondNiveau.Look.Flash = part, owner: ile);
    }

    private void Poser(ModelFruitJoueur carte, int arene, (float Colonne, int Rangee) place)
    {
        // Fixed when the card is placed. The road makes its entries anew when it opens after the
        // player's arena has changed, which keeps this up to date.
        var fermee = ModelJoueur.arene_championnat < arene;
        var face = new FaceDeCarte(largeurDeCarte) { AvecCout = false, AvecNiveau = false }.Montrer(carte.id, carte.isChampi());
        face.Grise = fermee;
        // Rows are as far apart as SizeForScroller reckons; change the step in both or the cards
        // leave the panel.
        face.CentreSur(
            Align.Top, place.Colonne * pasDesCartes, premiereRangee - place.Rangee * (SizeCarte + IntervalCarte) * Theme.UniteMonde);
        MesCartes.Add(face.Cliquable(Montrer));
        Add(face);

        void Montrer()
        {
            if (fermee)
                AffichageInfos.AfficheMessage((carte.isChampi() ? Textes.ChampiTrouveEnArene : Textes.FruitTrouveEnArene)
                    .Avec("num", arene));
            else FicheInfosFruit.AfficherInfoCarteJoueur(carte.id, carte.isChampi());
        }
    }

    /// <summary>
    /// The title sits across the panel's top edge and the button across its bottom one.
    /// </summary>
    private void Finir(Etiquette titre, string infos, Action ouvrir) => this.Avec(
        titre.CentreSur(Align.Top, 0, hautDuPanneau + 14),
        new Bouton(infos, Teinte.Bleu, ouvrir, 500).CentreSur(Align.Top, 0, BasDuPanneau),
        Confettis);
}
