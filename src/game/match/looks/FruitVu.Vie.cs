using Pellomar.Game.Match.Net;
using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Match.Looks;

// Life, and how it is lost and won.
public partial class FruitVu
{
    private static readonly SKColor rosePoison = Palette.Magenta, vertPoison = Palette.VertFonce, roseSoin = Palette.RoseClair;

    /// <summary>Short, and with a rest between two: under a hail of blows a fighter keeps its colours.</summary>
    private const float dureeDuCoup = 0.1f, entreDeuxEclats = 0.3f;

    private const float petiteMarque = 0.62f;

    private readonly SceneObject tete;
    private readonly BarreDeVie barre;

    /// <summary>Whose it is, always in sight: a blue disc or a red diamond. Beside the bar it grows, and carries the level.</summary>
    private readonly Sprite marque = new("effets/marque") { Order = 1 };
    private readonly Label niveau = new("", 36) { Order = 2 };
    private float eclat;
    private float prochainEclat;
    private float dureeEclat = 1;

    /// <summary>In the units of its drawing: over its head.</summary>
    protected virtual float HauteurDeBarre => Corps.Sommet + 0.25f / Echelle.Y;

    public static string Marque(bool isleft) => isleft ? "effets/marque" : "effets/marque-rouge";

    private void PreparerVie()
    {
        barre.Image = Ia._isLeft ? "ui/vie-bleue" : "ui/vie-rouge";
        marque.Source = Marque(Ia._isLeft);
        niveau.Text = Quillvexs_Client.type_de_partie is TypeDePartie.ami or TypeDePartie.double_ami ? "=" : Texte.ToSpacedString(Ia.GetLvl);
        niveau.Position = new(-barre.Largeur / 2 - 0.14f, 0.01f);
        barre.Montrer(1, aussitot: true);
        tete.Look.Alpha = 0;
    }

    public void GestionAffichageBarreDeVie() => barre.Montrer(Ia.getPourcentHP, aussitot: !barre.ActiveInTree);

    public void Degat_Subit(bool poison, bool discret)
    {
        barre.Montrer(Ia.getPourcentHP, aussitot: false);
        barre.Lueur = 1;
        if ((discret && !apparence.Douillet) || Ia.isCrapauted) return;

        Corps.Look.Tint = Teinte();
        if (poison) DoTint(Ia.ByFart ? rosePoison : vertPoison, 0.64f, 0.8f);
        else
        {
            depuisCoup = 0;
            if (Time.Now < prochainEclat) return;

            DoTint(Palette.Citron, dureeDuCoup, force: Ia.IsTower ? 0.3f : 0.5f);
            prochainEclat = Time.Now + entreDeuxEclats;
        }
    }

    public void Soin_subit()
    {
        barre.Montrer(Ia.getPourcentHP, aussitot: false);
        if (Ia.isCrapauted) return;

        if (apparence.GardeLeSoin) Corps.Look.Tint = Palette.Magenta;
        DoPinkTint();
        Effets.Coeurs.Jouer(Etage, Milieu);
    }

    public void DoWhiteTint() => DoTint(SKColors.White, 0.45f, force: 1);

    private void DoPinkTint() => DoTint(roseSoin, 0.5f, force: 0.6f);

    /// <summary>Colours the whole figure for a moment.</summary>
    protected void DoTint(SKColor couleur, float duree, float force)
    {
        Corps.Look.FlashColor = couleur;
        Corps.Look.Flash = force;
        eclat = force;
        dureeEclat = duree;
    }

    private void AvancerEclat()
    {
        if (Corps.Look.Flash > 0) Corps.Look.Flash = Math.Max(0, Corps.Look.Flash - eclat * Time.Delta / dureeEclat);
    }

    private void AvancerVie()
    {
        barre.Avancer(Time.Delta);
        var blesse = (barre.Vie is > 0 and < 1 || Ia.isCrapauted) && Ia.Initialized && !Ia.isBeingAspired;
        tete.Look.Alpha = 1;
        barre.Alpha = niveau.Alpha = blesse ? 1 : 0;
        marque.Alpha = blesse || (!Ia.IsTower && !Ia.isBeingAspired && barre.Vie > 0) ? 1 : 0;
        marque.X = blesse ? niveau.X : 0;
        marque.Scale = new(blesse ? 1 : petiteMarque);

        // Always the same size and the right way round, whoever carries it.
        var taille = Echelle;
        if (taille.Y < 0.05f) return;

        tete.Scale = new(1 / taille.X, 1 / taille.Y);
        tete.Position = new(0, HauteurDeBarre);
    }
}
