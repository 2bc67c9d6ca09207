/*
 * Shows one card of the day with the player's progress towards its next level, and either its
 * price or a mark that it has been taken. InitDatas keeps the offer and draws it; it does not call
 * Suivre, so later redraws come from the page's MajSlots. UpdateDatas works everything out again
 * from datas and the player's own card. ClickOnMe opens the purchase sheet, and Pouls makes the
 * first slot beat.
 */
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Shop;

/// <summary>Copies of a card, for flowers, once a day. The first one pulses until it is taken.</summary>
public sealed class Slot_DailyOffer : Abs_Slot
{
    private const float hauteur = 510;

    private readonly Image GlowFree = Cadres.Halo(0, Palette.Soleil).De(Largeur * 2.2f, hauteur * 1.8f);
    private readonly Element ParentSlot = Cadres.Carton(Largeur, hauteur);
    private readonly Label Titre = Typo.Brun(taille: 32).SurUneLigne(Largeur - 44).A(Align.Top, 0, -22);
    private readonly Label TextRarete = Typo.Doux().SurUneLigne(Largeur - 44).A(Align.Top, 0, -62);
    private readonly FaceDeCarte carte = new FaceDeCarte(176) { AvecCout = false, AvecNiveau = false }.CentreSur(Align.Top, 0, -216);
    private readonly Jauge jauge = JaugeDeCopies.Creer(228).A(Align.Bottom, 6, 130);
    private readonly Image IcoAchat = Icones.Creer("ui/icone-valider", 76).A(Align.Bottom, 0, 92);
    private readonly Label AchatCompleted = Typo.Gain(taille: Theme.TexteBouton).SurUneLigne(Largeur - 44).A(Align.Bottom, 0, 36);
    private readonly MarquesDUpgrade marques;
    private readonly Pouls pouls;
    private ModelCarteDuJour? datas;

    public Slot_DailyOffer(int ID) : base(ID, Largeur, hauteur)
    {
        monBouton = new BoutonDePrix(ClickOnMe, largeur: 250).CentreSur(Align.Bottom, 0, 74);
        marques = new(jauge);
        // The pulse scales ParentSlot alone. The glow lies outside it and is handed over
        // separately, as only its alpha changes.
        pouls = ParentSlot.With(new Pouls(GlowFree));
        this.Avec(GlowFree, ParentSlot.Avec(Titre, TextRarete, carte, jauge, IcoAchat, AchatCompleted, monBouton));
        // The whole slot takes clicks, not just the button. Once the card is bought the button is
        // gone, and a click still brings the message that says so.
        this.Cliquable(ClickOnMe);
    }

    public BoutonDePrix monBouton { get; }

    public void InitDatas(ModelCarteDuJour offre)
    {
        datas = offre;
        UpdateDatas();
    }

    public override void UpdateDatas()
    {
        if (datas is null) return;

        var isChampi = datas.type_carte == TypeCarte.CHAMPIGNON;
        var mienne = ModelFruitsJoueur.GetCarteJoueur(datas.no_carte, isChampi);
        // The level and the count below come from the player's own card, so a card he does not
        // have hides the slot and the rest is left as it was.
        Active = mienne is not null;
        if (mienne is null) return;

        Titre.Text = Mots.Carte(datas.no_carte, isChampi);
        TextRarete.En(Couleur(datas.type_carte)).Text = Mots.Rarete(datas.type_carte);
        carte.Montrer(datas.no_carte, isChampi).Legende = $"X{Typo.Nombre(datas.quantite)}";
        monBouton.Montrer(datas.prix, Icones.Fleur, abordable: datas.prix <= ModelJoueur.droplets);

        // Null when there is no number of copies to reach. The gauge then shows the bare count,
        // and the comparison with null is false, so the marks do not play. With 20 required, they
        // play from the 20th copy on.
        var requises = JaugeDeCopies.Requises(mienne.typeCarte, mienne.niv);
        jauge.MontrerCopies(mienne);
        if (requises is null) jauge.Legende.Text = Typo.Nombre(mienne.carte);
        marques.Jouent = !datas.achete && mienne.carte >= requises;

        // Button and gauge give way to the tick and its caption: the two pairs are never on
        // together.
        jauge.Active = monBouton.Active = !datas.achete;
        IcoAchat.Active = AchatCompleted.Active = datas.achete;
        AchatCompleted.Text = datas.prix <= 0 ? Textes.CarteRecue : Textes.Achete;
        pouls.Enabled = GlowFree.Active = ID == 0 && !datas.achete;
    }

    private static uint Couleur(TypeCarte rarete) => rarete switch
    {
        TypeCarte.RARE => Palette.LectureBleue,
        TypeCarte.LEGENDARY => Palette.BandeauLegendaire,
        TypeCarte.CHAMPIGNON => Palette.BandeauChampi,
        _ => Palette.LectureDouce,
    };

    private void ClickOnMe()
    {
        if (datas is null) return;
        if (datas.achete)
        {
            AffichageInfos.AfficheMessage(Textes.CarteDejaAchetee);
            return;
        }

        var prix = datas.prix <= 0 ? Textes.Gratuit : Typo.Colorer(Mots.Fleurs(datas.prix), Palette.RoseClair);
        // The purchase itself names no card, so the sheet is given the offer beside it.
        GestionFichePrepopupAchat.AfficherFichePrepopUpAchat(
            new(Titre.Text, Mots.Fois(datas.quantite), prix, static () => GestionFichePrepopupAchat.AcheterLaCarte(avecDesGemmes: false)),
            datas);
    }

    private sealed class Pouls(Image lueur) : Component
    {
        private const float periode = 0.47f, elan = 0.15f;

        protected override void OnUpdate()
        {
            // A triangle, then a rest. Force is 0 at the start of the period, 0.5 at 0.075 s, 1 at
            // 0.15 s and 0 again at 0.3 s; from there to 0.47 s the value is negative and held at
            // 0. At the peak the scale is 1.0325 and the glow's alpha 0.33.
            var force = Math.Max(0, 1 - MathF.Abs(Time.Now % periode / elan - 1));
            Owner.Scale = new(1 + 0.0325f * force);
            lueur.Alpha = 0.33f * force;
        }

        /// <summary>
        /// Without this, a card bought in mid-beat would stay enlarged.
        /// </summary>
        protected override void OnDisable() => Owner.Scale = Vector2.One;
    }
}
