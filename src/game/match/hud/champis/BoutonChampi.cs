using System.Globalization;
using Pellomar.Game.Audio;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Looks;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>A mushroom of the match on the screen: ready, on its way, at work, or growing again, with the seconds that it needs.</summary>
public sealed class BoutonChampi : Component
{
    private Abs_Pouvoir.State vu = Abs_Pouvoir.State.Dispo;
    private int secondes = -1;
    private bool parti;
    private ClockSpell? pendule;

    public required SlotSpell Champi { get; init; }
    public required Image Fond { get; init; }
    public required Image Dessin { get; init; }

    /// <summary>Covers what has still to grow.</summary>
    public required Image Ombre { get; init; }
    public required Label Temps { get; init; }

    /// <summary>What it does, in a word; none on the opponent's.</summary>
    public Label? Nom { get; init; }

    /// <param name="jouable">It is this player's: a touch casts it.</param>
    public static Image Creer(SlotSpell champi, float taille, bool jouable)
    {
        var dessin = new Image(HelperImagesChampis.GetSpriteCarteChampi(champi.monPouvoir.num), "champi")
        {
            Size = new(taille * 0.7f),
            KeepsShape = true,
            Position = new(0, taille * 0.03f),
            TakesInput = false,
        };
        var ombre = new Image("effets/horloge-disque", "ombre")
        {
            Size = new(taille * 0.84f),
            Position = new(0, taille * 0.02f),
            Tint = Palette.Encre,
            Alpha = 0.45f,
            FillFrom = FillFrom.CounterClockwise,
            TakesInput = false,
        };
        var temps = new Label("", taille * 0.36f, "temps");
        var fond = new Image("ui/bouton-champi", "champi")
        {
            Size = new(taille, taille * 1.03f),
            TakesInput = jouable,
            Contents = { dessin, ombre, temps },
        };
        var nom = jouable
            ? new Label(champi.monPouvoir.paramPouvoir.nom, 20, "nom")
            {
                Wraps = false,
                MinFontSize = 11,
                Size = new(taille * 1.12f, 26),
                Position = new(0, -taille * 0.43f),
            }
            : null;
        if (nom is not null) fond.Add(nom);
        fond.Add(new BoutonChampi { Champi = champi, Fond = fond, Dessin = dessin, Ombre = ombre, Temps = temps, Nom = nom });
        if (!jouable) return fond;

        var clic = Boutons.Clic(() => champi.Toucher());
        clic.SonClick = _IDSon.none;
        fond.Add(clic);
        return fond;
    }

    protected override void OnUpdate()
    {
        if (vu != Champi.Etat) Changer(Champi.Etat);
        Fond.Alpha = Dessin.Alpha = Champi.monSpell!.EnRoute ? 0.5f : 1;
        if (Champi.monSpell!.EnRoute && !parti) Partir();
        parti = Champi.monSpell!.EnRoute;
        Ombre.FillAmount = Champi.Etat == Abs_Pouvoir.State.Waiting ? Champi.monSpell!.Reste / Champi.monSpell!.ReloadTime : 0;
        if (Champi.Etat == Abs_Pouvoir.State.Using) Dessin.Rotation = 8 * MathF.Sin(Time.Now * 14);

        var reste = Champi.Etat == Abs_Pouvoir.State.Waiting ? (int)MathF.Ceiling(Champi.monSpell!.Reste) : 0;
        if (reste == secondes) return;

        secondes = reste;
        Temps.Text = reste switch
        {
            0 => "",
            >= 60 => Chrono.Lire(reste),
            _ => reste.ToString(CultureInfo.InvariantCulture),
        };
    }

    private void Partir()
    {
        if (pendule is null) Owner.Add(pendule = new ClockSpell());
        pendule.CallClock(Champi.Delai);
    }

    private void Changer(Abs_Pouvoir.State etat)
    {
        vu = etat;
        Dessin.Rotation = 0;
        if (Nom is not null)
        {
            var actif = etat == Abs_Pouvoir.State.Using;
            Nom.Text = actif ? Textes.SortActif : Champi.monPouvoir.paramPouvoir.nom;
            Nom.Style = actif ? TextStyle.Title with { Color = Palette.Citron } : TextStyle.Title;
        }

        Dessin.Look.Grey = etat == Abs_Pouvoir.State.Waiting ? 1 : 0;
        Fond.Source = etat switch
        {
            Abs_Pouvoir.State.Using => "ui/bouton-champi-actif",
            Abs_Pouvoir.State.Waiting => "ui/bouton-champi-attente",
            _ => "ui/bouton-champi",
        };
        Fond.Sursauter(etat == Abs_Pouvoir.State.Waiting ? 0.9f : 1.25f);
        if (etat == Abs_Pouvoir.State.Dispo && !PartieController.Stop && Champi.Moi) SoundManager.CallSound(_IDSon.RedispoChampi, 0.4f);
        if (etat == Abs_Pouvoir.State.Using && !Champi.Moi) SoundManager.CallSound(_IDSon.UtilisationChampisAdversaire, 0.425f);
    }
}
