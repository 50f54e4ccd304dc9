// What a vertex program hands to the fragment program. The colour stands first: llvmpipe takes colours that stand behind
// coordinates for those, where a program only multiplies and the picture has no depth.
out vec4 tint;              // vertex colour, multiplied by alpha
out vec4 uv0;
out vec2 pictureAt;         // where picture() reads
out vec4 uv1;
out vec4 uv2;
out vec3 worldPoint;
out vec3 worldNormal;
flat out float grey;        // 1 = without colours
flat out vec4 area;         // where the picture lies in its layer
flat out float layer;
