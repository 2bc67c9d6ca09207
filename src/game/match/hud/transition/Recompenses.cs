/*
 * Builds a row for each gain or loss of a finished match and lets its number count up from zero.
 * AfficherResultatFinal throws away the old rows, adds the new ones through Ajouter and returns
 * the length of the whole show, so that its caller can time what follows. Inviter then brings up
 * the pulsing pill at the bottom, which stays hidden while the rows are set up.
 */
using System.Globalization;
using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>What a match has brought, or cost: a row for each kind, and the invitation to go home.</summary>
public sealed class Recompenses : Element
{
    /// <summary>Where the middle of the first row lies.</summary>
    public const float Premiere = -120;

    private const float interligne = 128, xIcone = -142, IntervalDelay = 0.25f;

    private static readonly ParticleStyle eclat = new("effets/etincelle")
    {
        Burst = 14, Life = (0.5f, 1), Speed = (3, 8), Drag = 4, Scale = (0.4f, 1), Rotation = (0, 90), Sizes = [1, 0],
        Colors = [Palette.Paille], StaysBehind = false,
    };

    /// <summary>
    /// Shares its X with the place to which Volets moves our player, so the rows line up with it.
    /// </summary>
    private readonly Element lignes = new("gains") { X = Volets.MilieuDeGauche };
    private readonly Label TextCliquezPourContinuer = new("", 32, "invitation");
    private readonly Image pilule = new("cadres/compteur") { Fill = Fill.Sliced, Anchors = Align.Bottom, Size = new(460, 68) };

    public Recompenses() : base("recompenses")
    {
        Add(lignes);
        pilule.Add(TextCliquezPourContinuer);
        Add(pilule);
    }

    /// <summary>Shows the rows one after the other, and says how many seconds that takes.</summary>
    public float AfficherResultatFinal(int coupe, int fleur, int jus)
    {
        Active = true;
        pilule.Active = false;
        // Walks a copy, because destroying a row changes the list. The old rows must be gone at
        // once: Children.Count gives the new ranks and the duration.
        foreach (var ancienne in lignes.Children.ToArray()) ancienne.DestroyNow();
        if (coupe != 0) Ajouter("ui/trophee", coupe);
        // A negative fleur gets no row, while a negative coupe or jus is shown as a loss.
        if (fleur > 0) Ajouter("ui/fleur", fleur);
        if (jus != 0) Ajouter("ui/nectar-goutte", jus);
        // The last row waits 0.25 s times the number of rows, then counts for 0.4 s: three rows
        // take 1.15 s.
        return 0.4f + IntervalDelay * lignes.Children.Count;
    }

    public void Inviter()
    {
        pilule.Active = true;
        TextCliquezPourContinuer.Text = Textes.ToucherPourContinuer;
        pilule.Y = RepositionnementCote.paddBas * 2 + 50;
        TextCliquezPourContinuer.Look.Alpha = 0.25f;
        TextCliquezPourContinuer.FadeAllTo(1, 0.75f).Loop(backAndForth: true);
    }

    private void Ajouter(string icone, int gain)
    {
        // Read before the row is added, so the first rank is 0. Ranks 0, 1 and 2 lie at -120, -248
        // and -376 and start after 0.25, 0.5 and 0.75 s.
        var rang = lignes.Children.Count;
        var nombre = new Label("", 72, "gain")
        {
            X = 42,
            Style = TextStyle.Title with { Color = gain > 0 ? Palette.OrClair : Palette.LuiClair },
        };
        var etincelles = new Particles(eclat) { PlaysAtOnce = false, Active = gain > 0, X = xIcone };
        var ligne = new Image("cadres/compteur", "ligne")
        {
            Fill = Fill.Sliced,
            Size = new(356, 108),
            Y = Premiere - rang * interligne,
            Scale = default,
            Contents = { etincelles, new Image(icone) { Size = new(130), KeepsShape = true, X = xIcone }, nombre },
        };
        lignes.Add(ligne);
        // The row has scale 0 until its turn. The count runs beside the growth and outlasts it by
        // 0.15 s.
        new Sequence(ligne)
            .Pause(IntervalDelay * (rang + 1))
            .Call(static () => SoundManager.CallSound(_IDSon.TourEndGame, 0.5f))
            .Call(etincelles.Play)
            .Add(ligne.ScaleTo(1, 0.25f, Ease.OutBackBy(2.5f)))
            .Together(nombre.Animate(static _ => 0, static (it, part) => Ecrire(it, part), gain, 0.4f, Ease.OutQuad))
            .Start();
    }

    /// <summary>
    /// The format has sections for positive, negative and zero: 12 gives +12, -30 gives -30, and a
    /// step that rounds to 0 carries no sign.
    /// </summary>
    private static void Ecrire(Label nombre, float gain) => nombre.Text = gain.ToString("+0;-0;0", CultureInfo.InvariantCulture);
}
