/*
 * Sends an endless wave through a row of labels. OnStart keeps the bare letters, then Gonfler
 * swells one label and calls itself for the next when that ends, or for the first again after the
 * last. It stops for good when the component or the label in turn is destroyed.
 */
namespace Pellomar.Game.Ui;

/// <summary>A word whose letters swell one after the other, in the colours of a side.</summary>
public sealed class ScaleAndChangeBub : Component
{
    private string[] _letter = [];

    /// <summary>One letter each.</summary>
    public required IReadOnlyList<Label> Textes { get; init; }

    public bool Blue { get; set; }

    protected override void OnStart()
    {
        // Read once, before Habiller writes markup into the labels: read later, the tags would be
        // wrapped again as if they were letters.
        _letter = [.. Textes.Select(lettre => lettre.Text)];
        for (var id = 0; id < Textes.Count; id++) Habiller(id, douce: false);
        Gonfler(0);
    }

    private void Gonfler(int id)
    {
        if (IsDestroyed || Textes.ElementAtOrDefault(id) is not { IsDestroyed: false } lettre) return;

        Habiller(id, douce: true);
        lettre.KillTweens();
        lettre.Scale = Vector2.One;
        lettre.ScaleTo(1.28f, 0.07f, Ease.OutQuad).Then(() =>
        {
            lettre.ScaleTo(1, 0.12f, Ease.OutQuad);
            Habiller(id, douce: false);
            if (id + 1 < Textes.Count) Gonfler(id + 1);
            else if (!IsDestroyed) After(0.05f, () => Gonfler(0));
        });
    }

    private void Habiller(int id, bool douce)
    {
        var matiere = (Blue ? "BubCyrilic_boostj1" : "BubCyrilic_boostj2") + (douce ? "_soft" : "");
        Textes[id].Text = $"""<font="{StylesTexte.Police}" material="{matiere}">{_letter[id]}""";
    }
}
