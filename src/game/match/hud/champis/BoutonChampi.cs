/*
 * Shows one power of the player as a button and follows its state by polling. Creer builds the
 * tree and places the component among the visuals; a tap goes to slot.Toucher, and the button
 * learns of the outcome only by reading sort. On each update, a state that differs from LastEtat
 * goes through Changer, which sets what holds for the whole state and starts the one-off effects.
 * Greying, lock, shadow and countdown are then refreshed, and Travailler moves the drawing while
 * the power is in use.
 */
using System.Globalization;
using Pellomar.Game.Audio;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Looks;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using static Pellomar.Game.Match.Flow.Abs_Pouvoir;

namespace Pellomar.Game.Match.Hud;

/// <summary>
/// A mushroom of the match on the screen: ready under its glass, at work, or growing again, with the seconds that it needs.
/// </summary>
public sealed class BoutonChampi : Component
{
    /// <summary>
    /// Shared with OngletChampi, so that a working mushroom is labelled alike for both players.
    /// </summary>
    public static readonly TextStyle Actif = TextStyle.Title with { Color = Palette.Citron };

    /// <summary>A replay shows its mushrooms in colour from this second on.</summary>
    private const float reveilEnReplay = 33;

    private const int eclats = 7, satellites = 3;

    private readonly SlotSpell slot;
    private readonly Abs_Pouvoir sort;
    private readonly AllureDeChampi allure;
    private readonly Image fond = new("ui/bouton-champi", "fond");
    private readonly Image lueur = new("effets/halo", "lueur") { Alpha = 0 };
    private readonly Image dessin = new("", "champi") { KeepsShape = true };
    private readonly Image vitre = new("ui/vitre", "vitre");
    private readonly Image cadenas = new("ui/icone-cadenas", "cadenas") { KeepsShape = true };
    private readonly Element autour = new("autour") { Active = false };
    private readonly Label temps = new("", 30, "temps");
    private readonly Label nom;
    private readonly ClockSpell monClock = new() { Active = false };

    /// <summary>Covers what has still to grow.</summary>
    private readonly Image FondWaiting = new("effets/horloge-disque", "ombre")
    {
        Tint = Palette.Encre,
        Alpha = 0.45f,
        FillFrom = FillFrom.CounterClockwise,
    };

    /// <summary>
    /// Agrees with the look that the fields and constructor give, so a power that is ready from the
    /// start causes no call to Changer, and no flash or sound.
    /// </summary>
    private State LastEtat = State.Dispo;
    /// <summary>
    /// The number now on the label, or -1 for none; the text is rebuilt only when it changes.
    /// </summary>
    private int secondes = -1;
    /// <summary>
    /// The value of EnRoute at the previous update, so that the clock is started once per departure
    /// and not at every update.
    /// </summary>
    private bool parti;

    private BoutonChampi(SlotSpell slot, float taille)
    {
        this.slot = slot;
        // The slot must already hold its power: the constructor reads the card number from it at
        // once.
        sort = slot.monSpell!;
        allure = AllureDeChampi.De(sort.getPouvoirNumCarte);
        // A long name takes two lines.
        nom = new(Nom, 20, "nom") { Size = new(taille * 0.96f, 40), MinFontSize = 12 };
        nom.Y = -taille * 0.47f;
        fond.Size = new(taille, taille * 1.03f);
        lueur.Size = new(taille * 2);
        dessin.Source = HelperImagesChampis.GetSpriteCarteChampi(sort.getPouvoirNumCarte);
        dessin.Size = new(taille * 0.68f);
        vitre.Size = new(taille * 0.78f);
        cadenas.Size = new(taille * 0.42f);
        FondWaiting.Size = new(taille * 0.84f);
        temps.FontSize = taille * 0.3f;
        for (var i = 0; i < satellites; i++) autour.Add(new Image(allure.Autour) { Size = new(taille * 0.3f), KeepsShape = true });
    }

    private string Nom => sort.monPouvoir.paramPouvoir.nom;

    public static Element Creer(SlotSpell slot, float taille)
    {
        var vue = new BoutonChampi(slot, taille);
        vue.fond.Add(new Element("dessus")
        {
            Y = taille * 0.02f,
            Contents = { vue.dessin, vue.vitre, vue.FondWaiting, vue.cadenas, vue.temps },
        });
        var visage = new Element("visage") { vue.lueur, vue.fond, vue.autour, vue.nom, vue.monClock };
        visage.IsOutOfReach = true;
        return new("champi") { Size = new(taille), TakesInput = true, Contents = { visage, vue, Boutons.Clic(slot.Toucher, _IDSon.none) } };
    }

    /// <summary>"07s" below a minute, else "1:05".</summary>
    public static string Lire(int secondes) =>
        secondes >= 60 ? Chrono.Lire(secondes) : string.Create(CultureInfo.InvariantCulture, $"{secondes:00}s");

    protected override void OnUpdate()
    {
        // Comes first because the lines below read LastEtat; a change then shows completely in the
        // same update.
        if (LastEtat != sort._Now) Changer(sort._Now);
        if (sort.EnRoute && !parti) monClock.CallClock(slot.Delai);
        parti = sort.EnRoute;

        // Asleep means ready but not to be used yet: held back by the tutorial, or in a replay
        // before its 33rd second. It greys the button only in the state Dispo.
        var endormi = slot.CantUseForTutorage || (ParamsPartie.isReplay && MultiplayerEventsManager.TempEcoule < reveilEnReplay);
        fond.Look.Alpha = sort.Demande ? 0.5f : 1;
        fond.Look.Grey = LastEtat == State.Dispo && endormi ? 1 : 0;
        cadenas.Active = slot.CantUseForTutorage;
        // The share still to grow: 5 seconds left of 20 cover a quarter of the disc. Outside
        // Waiting nothing is divided and the shadow is empty.
        FondWaiting.FillAmount = LastEtat == State.Waiting ? sort.Reste / sort.ReloadTime : 0;
        if (LastEtat == State.Using) Travailler();

        // Rounded up, so 4.2 seconds read "05s" and zero appears only when nothing is left.
        var reste = LastEtat == State.Waiting ? (int)MathF.Ceiling(sort.Reste) : -1;
        if (reste == secondes) return;

        secondes = reste;
        temps.Text = reste < 0 ? "" : Lire(reste);
    }

    private void Travailler()
    {
        allure.Poser(dessin, Time.Now);
        nom.Scale = new(1 + 0.065f * MathF.Abs(MathF.Sin(Time.Now * 7)));
        for (var i = 0; i < satellites; i++)
        {
            // The satellites stay a third of a circle apart and go round at 2.6 radians a second,
            // about 2.4 seconds a turn.
            var (sin, cos) = MathF.SinCos(Time.Now * 2.6f + i * MathF.Tau / satellites);
            autour.Children[i].Position = new Vector2(cos, sin) * fond.Width * 0.42f;
        }
    }

    private void Changer(State etat)
    {
        LastEtat = etat;
        var actif = etat == State.Using;
        // Travailler leaves the drawing wherever its last pose put it, so the rest position has to
        // be restored here.
        dessin.Position = default;
        dessin.Scale = Vector2.One;
        dessin.Rotation = 0;
        dessin.Look.Grey = etat == State.Waiting ? 1 : 0;
        vitre.Active = etat == State.Dispo;
        autour.Active = actif;
        nom.Text = actif ? Textes.SortActif : Nom;
        nom.Style = actif ? Actif : TextStyle.Title;
        nom.Scale = Vector2.One;
        // A flash from PlayFXDispo may still be running and would overwrite the alpha set below.
        lueur.KillTweens();
        lueur.Tint = actif ? allure.Lueur : Palette.OrPale;
        lueur.Alpha = actif ? 1 : 0;
        fond.Source = etat switch
        {
            State.Using => "ui/bouton-champi-actif",
            State.Waiting => "ui/bouton-champi-attente",
            _ => "ui/bouton-champi",
        };
        if (actif) Briser();
        if (etat == State.Dispo) PlayFXDispo();
    }

    private void PlayFXDispo()
    {
        fond.Jaillir(duree: 0.15f);
        // Rises and falls back to 0, the value that Changer gives the glow outside Using.
        new Sequence(lueur).Add(lueur.FadeTo(0.85f, 0.22f)).Add(lueur.FadeTo(0, 0.1f)).Start();
        // The flash still plays once the match has stopped, but without its sound.
        if (!PartieController.Stop) SoundManager.CallSound(_IDSon.RedispoChampi, 0.4f);
    }

    /// <summary>The glass flies apart.</summary>
    private void Briser()
    {
        fond.Sursauter(1.25f);
        for (var i = 0; i < eclats; i++)
        {
            // Each shard gets its own seventh of the circle, about 51 degrees, with a random shift
            // so that the ring is not regular.
            var angle = (i + VisualRandom.Unit) * MathF.Tau / eclats;
            var vers = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * fond.Width;
            var eclat = new Image("effets/verre")
            {
                Size = new(fond.Width * 0.26f),
                Position = vers * 0.25f,
                Rotation = VisualRandom.Between(0, 360),
            };
            // Added beside the button and not inside it, so the shards do not take part in its
            // jump. This needs the parent that Creer provides.
            fond.Parent!.Add(eclat);
            eclat.MoveTo(vers * 0.9f, 0.45f, Ease.OutCubic);
            eclat.RotateTo(eclat.Rotation + 200, 0.45f);
            // The three movements last equally long, so removing the shard at the end of the fade
            // cuts none of them short.
            eclat.FadeTo(0, 0.45f, Ease.InQuad).Then(eclat.Destroy);
        }
    }
}
