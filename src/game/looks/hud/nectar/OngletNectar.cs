/*
 * Builds the opponent's nectar display and keeps its flask in step with the match. Create
 * assembles the elements and hands flask, wave and label to one component, which then polls
 * PartieController on each update and redraws only when the amount has changed.
 */
using Pellomar.Game.Flow;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Hud;

/// <summary>The opponent's nectar: a flask in which it laps, with its number, and beside it the bar.</summary>
public sealed class OngletNectar : Component
{
    private int lastActualisationElixir = -1;

    public required Element Flask { get; init; }
    public required Vague Vague { get; init; }
    public required Label TexteNectar { get; init; }

    public static Element Create()
    {
        var wave = Vague.Create();
        var number = new Label("", 62, "nectar");
        var flask = new Element("flask") { wave.Owner, new Image("ui/flask") { Size = new(124) }, number };
        var bar = JaugeElixir.Create(PartieController.GaugeJ2, width: 88, height: 24, hasDrop: false);
        bar.Owner.Position = new(20, -12);
        bar.Signs.Position = new(-34, 26);
        return new Element("info")
        {
            bar.Owner,
            new Element("place") { X = -48, Scale = new(0.42f), Contents = { flask } },
            new OngletNectar { Flask = flask, Vague = wave, TexteNectar = number },
        };
    }

    protected override void OnUpdate() => GestionNectarOnglet(PartieController._quantityElixirJ2);

    private void GestionNectarOnglet(int quantite)
    {
        // While the match is stopped the new amount is not stored either, so it still counts as a
        // change if the match runs again.
        if (quantite == lastActualisationElixir || PartieController.Stop) return;

        // Since the stored amount starts at -1, a first amount of 0 already counts as a rise.
        if (quantite > lastActualisationElixir) Flask.Jolt(1.2f);
        lastActualisationElixir = quantite;
        TexteNectar.Text = JaugeElixir.Number(quantite);
        // The cast keeps the fraction: 3 of 10 gives 0.3, where whole-number division would give
        // 0.
        Vague.RepositionneVagues(quantite / (float)NectarGauge._maxElixir);
    }
}
