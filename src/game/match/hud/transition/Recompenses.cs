using System.Globalization;
using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>What a match has brought, or cost: a row for each kind, and the invitation to go home.</summary>
public sealed class Recompenses : Element
{
    private const float premiere = -60, interligne = 104, IntervalDelay = 0.25f;

    private readonly Element lignes = new("gains") { X = -135 };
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
        foreach (var ancienne in lignes.Children.ToArray()) ancienne.DestroyNow();
        if (coupe != 0) Ajouter("ui/trophee", coupe);
        if (fleur > 0) Ajouter("ui/fleur", fleur);
        if (jus != 0) Ajouter("ui/nectar-goutte", jus);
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
        var rang = lignes.Children.Count;
        var nombre = new Label(gain.ToString("+0;-0", CultureInfo.InvariantCulture), 54, "gain")
        {
            X = 34,
            Style = TextStyle.Title with { Color = gain > 0 ? Palette.OrClair : Palette.LuiClair },
        };
        var ligne = new Image("cadres/compteur", "ligne")
        {
            Fill = Fill.Sliced,
            Size = new(270, 84),
            Y = premiere - rang * interligne,
            Scale = default,
            Contents = { new Image(icone) { Size = new(100), KeepsShape = true, X = -108 }, nombre },
        };
        lignes.Add(ligne);
        new Sequence(ligne)
            .Pause(IntervalDelay * (rang + 1))
            .Call(static () => SoundManager.CallSound(_IDSon.TourEndGame, 0.5f))
            .Add(ligne.ScaleTo(1, 0.25f, Ease.OutBackBy(2.5f)))
            .Start();
    }
}
