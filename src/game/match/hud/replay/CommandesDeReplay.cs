/*
 * Gives a replay its pause, speed and exit buttons, all acting on the global Time.Scale.
 * SpeedReplay keeps the speed chosen last, so that a pause can end at it. OnUpdate takes over a
 * scale changed elsewhere, which keeps the label and the buttons in agreement with it.
 */
using System.Globalization;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>The three buttons of a replay: pause, speed, and the way out. They follow the time's speed, which keys may change too.</summary>
public sealed class CommandesDeReplay : Component
{
    private const float taille = 88, pas = 94;

    private readonly Image icone = new("ui/icone-pause") { Size = new(taille * 0.5f), Y = 3 };
    private readonly Label TexteXSpeed = HudDeMatch.Ligne("", 30, largeur: 62);
    /// <summary>
    /// A scale of 0 is not copied here, since a pause would then forget the speed to go back to.
    /// </summary>
    private float SpeedReplay;

    /// <summary>
    /// Read from the time itself, not from a flag, so a pause made by other means changes the icon
    /// too.
    /// </summary>
    private static bool StopReplay => Time.Scale == 0;

    public static Element Creer()
    {
        var commandes = new CommandesDeReplay();
        commandes.TexteXSpeed.Y = 3;
        return new("commandes")
        {
            Bouton("pause", commandes.icone, commandes.DoStop, y: pas),
            Bouton("vitesse", commandes.TexteXSpeed, commandes.DoSpeed, y: 0),
            Bouton("sortie", new Image("ui/icone-maison") { Size = new(taille * 0.54f), Y = 3 }, DoRetourMenu, y: -pas),
            commandes,
        };
    }

    protected override void OnCreate()
    {
        Time.Scale = 1;
        Regler(1);
    }

    protected override void OnUpdate()
    {
        icone.Source = StopReplay ? "ui/icone-jouer" : "ui/icone-pause";
        // A still picture shows where things are, not where they are on their way to.
        if (StopReplay) Stage.CompleteTweens();
        else if (Time.Scale != SpeedReplay) Regler(Time.Scale);
    }

    private static Image Bouton(string nom, Element dessin, Action auClic, float y) =>
        new("ui/bouton-rond", nom) { Size = new(taille), Y = y, Contents = { dessin, Boutons.Clic(auClic) } };

    private static void DoRetourMenu()
    {
        // The scale is global and would otherwise outlive the replay, leaving the next screen
        // paused or too fast.
        Time.Scale = 1;
        EvenementsDePartie.QuitterLeReplay();
    }

    private void DoSpeed()
    {
        if (PartieController.Stop) return;

        // From 1 the button goes to 2, 4, 0.5 and back to 1.
        Regler(SpeedReplay >= 4 ? 0.5f : SpeedReplay * 2);
        // During a pause the new speed is only remembered, and DoStop applies it on resuming.
        if (!StopReplay) Time.Scale = SpeedReplay;
    }

    private void DoStop()
    {
        if (!PartieController.Stop) Time.Scale = StopReplay ? SpeedReplay : 0;
    }

    private void Regler(float vitesse)
    {
        SpeedReplay = vitesse;
        TexteXSpeed.Text = string.Create(CultureInfo.CurrentCulture, $"x{vitesse}");
    }
}
