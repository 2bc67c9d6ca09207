/*
 * Runs a chain through Swell: each letter grows in its soft material, then shrinks back while the
 * next one starts, and the last starts the first again after a pause.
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
        // The plain texts are kept before ApplyLook writes markup over them, or the tags would
        // pile up.
        _letter = [.. Textes.Select(letter => letter.Text)];
        for (var id = 0; id < Textes.Count; id++) ApplyLook(id, soft: false);
        Swell(0);
    }

    private void Swell(int id)
    {
        // An empty list or a destroyed letter ends the chain.
        if (IsDestroyed || Textes.ElementAtOrDefault(id) is not { IsDestroyed: false } letter) return;

        ApplyLook(id, soft: true);
        letter.KillTweens();
        letter.Scale = Vector2.One;
        letter.ScaleTo(1.28f, 0.07f, Ease.OutQuad).Then(() =>
        {
            letter.ScaleTo(1, 0.12f, Ease.OutQuad);
            ApplyLook(id, soft: false);
            // Three letters take 3 * 0.07 + 0.05 = 0.26 seconds a round.
            if (id + 1 < Textes.Count) Swell(id + 1);
            else if (!IsDestroyed) After(0.05f, () => Swell(0));
        });
    }

    private void ApplyLook(int id, bool soft)
    {
        var material = (Blue ? "BubCyrilic_boostj1" : "BubCyrilic_boostj2") + (soft ? "_soft" : "");
        Textes[id].Text = $"""<font="{TextStyles.FontName}" material="{material}">{_letter[id]}""";
    }
}
