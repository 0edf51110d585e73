/*
 * Holds silhouettes as SVG path text and builds two more, a burst and a cloud, in code. The texts
 * in Outlines are found by name, and names such as scimitar and bull-head are the ones that
 * AvatarPictures passes to IconSets.Shape, so a rename has to reach both places. Burst and Puff
 * return finished paths instead, laid around the middle of the same square, which is 512 units
 * wide. The caller owns those paths and disposes them.
 */
using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>Shapes that no set has, drawn in the same square and with the same gaps for inner lines.</summary>
public static class OwnShapes
{
    /// <summary>
    /// Each run from M to Z is a contour of its own, and the strip between two contours turns into
    /// an inner line. In pot-helmet the dome ends at y 300 and the brim starts at 318; the 30 wide
    /// ink of Woodcut.Cut reaches 15 in from both sides and closes those 18 units. The eyes and
    /// nostrils of bull-head run against the contour around them, so they stay holes under either
    /// fill rule. Coordinates may leave the square, as in cuff, which reaches -56.
    /// </summary>
    public static readonly Dictionary<string, string> Outlines = new()
    {
        ["fire-core"] = "M256 20C400 20 480 180 480 300C480 420 380 492 256 492C132 492 32 420 32 300C32 180 112 20 256 20Z",
        ["fire-bowl"] =
            "M40 216H472V252H40ZM70 266H442C430 330 360 376 256 376C152 376 82 330 70 266ZM222 388H290L282 440H230Z"
            + "M176 452H336L372 500H140Z",
        ["pot-helmet"] = """
            M86 300 C86 150 170 84 256 84 C342 84 426 150 426 300 Z
            M56 318 H456 C462 350 430 366 256 366 C82 366 50 350 56 318 Z
            M140 382 C160 470 352 470 372 382 L344 380 C326 436 186 436 168 380 Z
            """,
        ["band-helmet"] = """
            M92 236 C98 130 170 78 256 78 C342 78 414 130 420 236 Z
            M84 254 H428 L432 306 H80 Z
            M78 324 H434 L440 352 C446 380 424 392 392 392 L372 350 H140 L120 392 C88 392 66 380 72 352 Z
            M196 366 H316 L306 430 H206 Z
            """,
        ["crest-helmet"] = """
            M216 60 C310 40 384 92 402 168 L372 178 C350 122 296 92 220 96 Z
            M100 308 C92 190 150 112 250 112 C340 112 396 186 404 308 Z
            M40 344 C70 322 120 324 256 324 C392 324 442 322 472 344 C452 376 380 372 256 372 C132 372 60 376 40 344 Z
            """,
        ["alpine-hat"] = """
            M120 286 C128 176 160 128 236 140 C300 104 372 150 386 286 Z
            M116 304 H392 L398 342 H110 Z
            M30 366 C70 352 100 360 256 360 C400 360 440 340 482 352 C470 420 380 424 256 424 C120 424 50 420 30 366 Z
            M402 330 C396 220 410 130 474 44 C500 150 484 250 424 332 Z
            """,
        // From above, on its way to the right.
        ["fighter"] = """
            M440 222 C474 228 490 240 496 256 C490 272 474 284 440 290 Z
            M422 216 L330 210 L180 222 L44 242 C30 246 30 266 44 270 L180 290 L330 302 L422 296 Z
            M334 192 C338 116 318 42 276 20 C228 28 204 116 198 202 Z
            M334 320 C338 396 318 470 276 492 C228 484 204 396 198 310 Z
            M122 214 C122 176 108 146 86 138 C62 146 52 184 50 222 Z
            M122 298 C122 336 108 366 86 374 C62 366 52 328 50 290 Z
            """,
        ["bull-head"] = """
            M150 196 C84 196 40 150 52 58 C68 110 110 132 178 130 L190 168 Z
            M362 196 C428 196 472 150 460 58 C444 110 402 132 334 130 L322 168 Z
            M138 214 L82 226 C66 262 106 284 146 266 Z
            M374 214 L430 226 C446 262 406 284 366 266 Z
            M196 130 C232 112 280 112 316 130 L340 190 L350 274 L326 352 H186 L162 274 L172 190 Z
            M190 222 L222 262 L238 236 Z M322 222 L274 236 L290 262 Z
            M176 370 H336 C356 400 344 452 306 462 H206 C168 452 156 400 176 370 Z
            M206 396 L226 428 L240 404 Z M306 396 L272 404 L286 428 Z
            """,
        ["scimitar"] = """
            M178 316 C262 292 368 214 420 24 C492 128 476 250 382 332 C330 378 270 388 232 370 Z
            M150 296 C166 282 186 290 198 308 L246 380 C258 400 246 420 226 416 C204 410 190 396 178 378 L142 328 C134 316 140 304 150 296 Z
            M150 358 L184 406 L104 462 L70 414 Z
            M62 426 L98 476 C84 498 50 500 34 478 C20 456 34 430 62 426 Z
            """,
        ["crescent"] = "M336 84 A186 186 0 1 0 336 428 A148 148 0 1 1 336 84 Z",
        ["rhombus"] = "M256 104 L476 256 L256 408 L36 256 Z",
        ["coat"] = "M8 512C10 408 52 356 128 330L214 296L256 356L298 296L384 330C460 356 502 408 504 512Z",
        ["collar"] = "M204 268L256 372L308 268L352 300L268 430L268 512L244 512L244 430L160 300Z",
        ["epaulette"] = """
            M60 250C60 170 150 130 256 130C362 130 452 170 452 250L452 290L420 290L420 372L392 372L392 292L360 292L360 382
            L332 382L332 294L300 294L300 388L272 388L272 294L240 294L240 388L212 388L212 294L180 294L180 382L152 382L152 292
            L120 292L120 372L92 372L92 290L60 290Z
            """,
        ["cuff"] = "M247 21L21 247L-56 170L170 -56Z",
        // A winter hat without any badge.
        ["fur-hat"] = """
            M112 196 C96 120 160 70 256 70 C352 70 416 120 400 196 C350 168 162 168 112 196 Z
            M98 226 C150 184 362 184 414 226 L424 306 C360 268 152 268 88 306 Z
            M84 322 C110 306 136 300 158 296 L176 400 C168 450 116 452 100 410 Z
            M428 322 C402 306 376 300 354 296 L336 400 C344 450 396 452 412 410 Z
            """,
    };

    /// <summary>A star whose points are as uneven as an explosion's. The same seed gives the same star.</summary>
    public static SKPath Burst(int points, float inner, float outer, float unrest, int seed)
    {
        // Each corner takes two draws, first for its angle and then for its radius. Another order
        // or an extra draw changes the picture that a seed gives.
        var random = new Random(seed);
        using var path = new SKPathBuilder();
        for (int i = 0; i < 2 * points; i++)
        {
            // The angle is counted in steps of half a point. With 12 points a step is 15 degrees,
            // and an unrest of 0.5 moves a corner by at most a quarter step, 3.75 degrees. Below
            // an unrest of 1, neighbours can't change places, so the outline doesn't fold back.
            float angle = (i + (random.NextSingle() - 0.5f) * unrest) / (2 * points) * MathF.Tau;
            // Odd corners are dents at 0.9 to 1.1 times inner, even ones are tips at 0.74 to 1
            // times outer. Tips are sure to stand out only while 0.74 * outer is more than 1.1 *
            // inner.
            float radius = i % 2 == 1 ? inner * (0.9f + 0.2f * random.NextSingle()) : outer * (0.74f + 0.26f * random.NextSingle());
            var corner = new SKPoint(256 + MathF.Cos(angle) * radius, 256 + MathF.Sin(angle) * radius);
            if (i == 0)
                path.MoveTo(corner);
            else
                path.LineTo(corner);
        }

        path.Close();
        return path.Detach();
    }

    /// <summary>A cloud of smoke.</summary>
    public static SKPath Puff()
    {
        using SKPath left = Shapes.Circle(new(170, 300), 104), top = Shapes.Circle(new(270, 200), 120);
        using SKPath right = Shapes.Circle(new(368, 290), 98), bottom = Shapes.Circle(new(270, 330), 110);
        using SKPath upper = left.Op(top, SKPathOp.Union)!, lower = right.Op(bottom, SKPathOp.Union)!;
        // The union leaves one outer contour. Four separate circles would each get an ink outline,
        // and the lines would cross inside the cloud.
        return upper.Op(lower, SKPathOp.Union)!;
    }
}
