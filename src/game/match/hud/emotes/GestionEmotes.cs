/*
 * Runs the emote menu: its button, the sliding panel, swipes, sending and the mute switch. Creer
 * puts the button on a support and returns the menu together with the component, whose OnUpdate
 * turns a press and its release into a Geste. The flag ouvert decides whether input counts, while
 * menu.Active only decides what is seen and lags behind it during the closing slide. A chosen
 * emote goes through CallButtonFunction, which sends it, hides the button for a while and closes
 * the menu.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>The button and the menu from which this player sends emotes: three pages of four, the favourites first.</summary>
public sealed partial class GestionEmotes : Component
{
    /// <summary>
    /// The height at which the panel waits out of sight, and the shortest wait in seconds between
    /// two emotes.
    /// </summary>
    private const float cache = -420, pause = 3;

    private readonly Element menu = new("menu des emotes") { Active = false };
    private readonly Image panneau = new("ui/panneau") { Fill = Fill.Sliced, Size = new(752, 300), Anchors = Align.Bottom };
    private readonly Image FondNoir;
    private readonly Image boutonEmojis;
    private readonly Image BoutonEnable;
    /// <summary>
    /// Null when no press has begun over the open menu.
    /// </summary>
    private Vector2? debutDuGeste;
    private bool ouvert;
    private int nbEmotesEnvoit;

    private GestionEmotes()
    {
        boutonEmojis = Boutons.Rond(Emotes.Dessin(Emotes.Ricane, moi: true), ChangeEtatMenu, 84);
        boutonEmojis.Name = "bouton des emotes";
        boutonEmojis.Children[0].Scale = new(1.3f);
        BoutonEnable = Boutons.Rond("ui/icone-son", DoChangeEtatEnable, 68);
        BoutonEnable.Name = "sourdine";
        BoutonEnable.Position = new(-306, yOnglets);
        var fermer = Boutons.Rond("ui/icone-fermer", CloseMenu, 68, _IDSon.FermeturePopUp);
        fermer.Position = new(306, yOnglets);
        FondNoir = Boutons.Zone(CloseMenu, Palette.VoileTresFin);
        panneau.Add(BoutonEnable);
        panneau.Add(fermer);
        CreerLesPages();
        // The veil goes in before the panel so that it lies beneath: a tap beside the panel closes
        // the menu, one on it does not.
        menu.Add(FondNoir);
        menu.Add(panneau);
    }

    /// <summary>
    /// Lire decides by the distance travelled: 30 down and 10 sideways closes, while 30 down and 40
    /// to the left is not steep enough and means the next page.
    /// </summary>
    public enum Geste
    {
        Aucun,
        Fermer,
        Suivante,
        Precedente,
    }

    /// <summary>Emotes are shown: those of both players, or none.</summary>
    public static bool CanEnvoi { get; private set; } = true;

    /// <summary>The menu; its button is put on <paramref name="support"/>.</summary>
    public static Element Creer(Element support, Vector2 place)
    {
        var emotes = new GestionEmotes();
        emotes.boutonEmojis.Position = place;
        support.Add(emotes.boutonEmojis);
        return new Element("emotes") { emotes.menu.FillParent(), emotes }.FillParent();
    }

    /// <summary>What a finger means that has gone that way over the open menu, in pixels.</summary>
    public static Geste Lire(Vector2 trajet) => (Cote: Math.Abs(trajet.X), Descente: -trajet.Y) switch
    {
        { Descente: > 25 } geste when geste.Descente > geste.Cote + 10 => Geste.Fermer,
        { Cote: < 25 } => Geste.Aucun,
        _ => trajet.X < 0 ? Geste.Suivante : Geste.Precedente,
    };

    /// <summary>
    /// The flag is static and outlives this component, so a mute would otherwise carry over to the
    /// next menu.
    /// </summary>
    protected override void OnDestroy() => CanEnvoi = true;

    protected override void OnUpdate()
    {
        // The press that opens the menu began while it was closed, so its release finds no start
        // and is not read as a swipe.
        if (!ouvert) debutDuGeste = null;
        else if (Input.WentDown) debutDuGeste = Input.Position;
        else if (Input.WentUp && debutDuGeste is { } debut) Suivre(Lire(Input.Position - debut));
    }

    private void Suivre(Geste geste)
    {
        debutDuGeste = null;
        if (geste == Geste.Fermer) CloseMenu();
        else if (geste != Geste.Aucun) ChangePage(CurrentPage + (geste == Geste.Suivante ? 1 : -1));
    }

    private void ChangeEtatMenu()
    {
        if (ouvert) CloseMenu();
        else OuvreMenu();
    }

    private void OuvreMenu()
    {
        ouvert = true;
        menu.Active = true;
        InitFavori();
        // Also drops a closing slide still under way, whose last step would switch off the menu
        // just reopened.
        panneau.KillTweens();
        panneau.Y = cache;
        panneau.MoveYTo(panneau.Height / 2 + 8 + 2 * RepositionnementCote.paddBas, 0.2f, Ease.OutBack);
        FondNoir.KillTweens();
        FondNoir.Alpha = 0;
        FondNoir.FadeTo(0.8f, 0.15f);
    }

    private void CloseMenu()
    {
        // Also reached a second time when an emote is chosen while muted, as DoChangeEtatEnable
        // has already closed the menu.
        if (!ouvert) return;

        // Cleared before the slide ends, so taps on the faces and swipes have no effect on the way
        // out.
        ouvert = false;
        FondNoir.FadeTo(0, 0.15f);
        panneau.KillTweens();
        panneau.MoveYTo(cache, 0.15f, Ease.InBack).Then(() => menu.Active = false);
    }

    private void CallButtonFunction(int index)
    {
        // A swipe that begins and ends on one face does not choose it.
        if (!ouvert || Lire(Input.Position - Input.Pointer.Start) != Geste.Aucun) return;

        var emote = currentEmotes[index];
        // Sending while muted turns the emotes on again first.
        if (!CanEnvoi) DoChangeEtatEnable();
        if (!Emotes.Page(0).Contains(emote)) Emotes.Preferer(emote);
        MultiplayerEventsManager.SendEmote(true, emote);

        // Whoever sends many waits longer each time.
        HideBoutonEmoji();
        // The count is read before it grows: the first six emotes cost 3 seconds each, the seventh
        // 3.1, the sixteenth 4.
        After(pause + 0.1f * Math.Max(0, nbEmotesEnvoit - 5), ShowBoutonEmoji);
        nbEmotesEnvoit++;
        CloseMenu();
    }

    private void HideBoutonEmoji() => boutonEmojis.Active = false;

    /// <summary>
    /// No line here sets the button active again, so this relies on Jaillir to do it.
    /// </summary>
    private void ShowBoutonEmoji() => boutonEmojis.Jaillir(duree: 0.2f);

    private void DoChangeEtatEnable()
    {
        CanEnvoi = !CanEnvoi;
        ((Image)BoutonEnable.Children[0]).Source = CanEnvoi ? "ui/icone-son" : "ui/icone-son-coupe";
        BoutonEnable.Look.Grey = CanEnvoi ? 0 : 1;
        CloseMenu();
    }
}
